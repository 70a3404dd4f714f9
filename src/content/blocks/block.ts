import type { Attributes } from './attributes';

/** One block of a post. Never changed in place. */
export interface Block<Own = Attributes> {
  /** Unique in the process, fresh for every created block. */
  readonly clientId: string;
  /** With its namespace: "core/paragraph". */
  readonly name: string;
  /** False when no saved form of the type reproduces the HTML that the block was read from. */
  readonly isValid: boolean;
  readonly attributes: Own;
  readonly innerBlocks: readonly Block[];
  /** The HTML between the delimiters as read, inner blocks cut out; absent on a created block. */
  readonly originalContent?: string;
  /** What an invalid block was read from, to be written back unchanged. */
  readonly __unstableBlockSource?: RawBlock;
}

/** A block as it stands in the text, before its type is looked at. */
export interface RawBlock {
  /** The type's name with its namespace; absent for loose HTML between blocks. */
  readonly blockName?: string;
  /** The attributes of the opening comment. */
  readonly attrs: Attributes;
  readonly innerBlocks: readonly RawBlock[];
  /** The HTML between the delimiters, inner blocks and the blank lines between them cut out. */
  readonly innerHTML: string;
  /** Where in `innerHTML` the inner blocks stood; absent when there are none. */
  readonly innerBlocksAt?: number;
  /** Whether the comment holds attributes that aren't JSON; `attrs` is empty then. */
  readonly isUnreadable?: true;
  /** The whole text of the block, delimiters included: a slice of what was parsed. */
  readonly source: string;
}

/** `[name, attributes, inner template]`, or the name alone. */
export type TemplateEntry =
  string | readonly [name: string, attributes?: Attributes, inner?: Template];
export type Template = readonly TemplateEntry[];

/**
 * How many blocks may stand in one another. What draws them goes some thirty components deeper for
 * each, and from about seventy blocks on a phone's call stack doesn't reach to the innermost. People
 * hardly come near: this is a list in a list fifteen times over.
 */
export const deepestNesting = 30;

const codesOf = (text: string) => Array.from(text, (character) => character.charCodeAt(0));

const digits = codesOf('0123456789abcdef');
const form = 'xxxxxxxx-xxxx-4xxx-8xxx-xxxxxxxxxxxx';
const places = Array.from(form, (mark, place) => (mark === 'x' ? place : -1)).filter(
  (place) => place >= 0,
);
const variantPlace = form.indexOf('8');

/** The characters of the last id; only the digits change from one id to the next. */
const codes = codesOf(form);

/**
 * A random UUID, which phones' engines have no function for. It is made in one piece: of a text joined
 * from parts engines keep the parts as well, and an open post has thousands of ids.
 */
export function createClientId(): string {
  let bits = 0;
  for (let index = 0; index < places.length; index++) {
    if (index % 8 === 0) bits = Math.floor(Math.random() * 0x100000000);
    codes[places[index]] = digits[bits & 15];
    bits >>>= 4;
  }
  // Two bits are left over from the last number: 30 digits take 120 of 128.
  codes[variantPlace] = digits[8 | (bits & 3)];
  return String.fromCharCode.apply(null, codes);
}
