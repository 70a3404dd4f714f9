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
  /** Absent for loose HTML between blocks. */
  readonly blockName?: string;
  /** The attributes of the opening comment. */
  readonly attrs: Attributes;
  readonly innerBlocks: readonly RawBlock[];
  /** The HTML between the delimiters, inner blocks and the blank lines between them cut out. */
  readonly innerHTML: string;
  /** Where in `innerHTML` the inner blocks stood; absent when there are none. */
  readonly innerBlocksAt?: number;
  /** The comment holds attributes that aren't JSON; `attrs` is empty. */
  readonly isUnreadable?: true;
  /** The whole text, delimiters included: a slice of what was parsed. */
  readonly source: string;
}

/** `[name, attributes, inner template]`, or the name alone. */
export type TemplateEntry =
  string | readonly [name: string, attributes?: Attributes, inner?: Template];
export type Template = readonly TemplateEntry[];
