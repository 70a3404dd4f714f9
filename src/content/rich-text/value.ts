/** One inline format, or one inline object. Shared between characters and values, never changed. */
export interface RichTextFormat {
  /** The name of a registered format type ("core/bold"), else a tag name ("sub"). */
  readonly type: string;
  /** The element it was read from; only on formats of registered types. */
  readonly tagName?: string;
  /** By the format type's own keys, or by HTML names where no type claims the element. */
  readonly attributes?: Readonly<Record<string, any>>;
  /** Attributes that the format type doesn't know, by their HTML names. */
  readonly unregisteredAttributes?: Readonly<Record<string, string>>;
  /** An object with content: all of the element. Its `attributes` hold over those in here. */
  readonly outerHTML?: string;
  readonly [extra: string]: unknown;
}

/** The formats of a character, those of the outer elements first. */
export type FormatList = readonly RichTextFormat[];

/**
 * A text with its formats. Both lists have a position for each 16-bit unit of the text; most are
 * empty. Values and their lists are never changed, so they may be shared and remembered.
 */
export interface RichTextValue {
  /** A line feed is a line break. */
  readonly text: string;
  /** Neighbouring characters inside one element hold the identical record. */
  readonly formats: readonly (FormatList | undefined)[];
  /** What an object character stands for; at a line separator the lists around its line. */
  readonly replacements: readonly (RichTextFormat | FormatList | undefined)[];
  /** The selection, in units of the text; both absent when there is none. */
  readonly start?: number;
  readonly end?: number;
  /** What text typed at the caret will have. */
  readonly activeFormats?: FormatList;
}

/** Begins each line of a text of several lines, except for the first. */
export const LINE_SEPARATOR = '\u2028';

/** Stands for an image or another inline object. */
export const OBJECT_REPLACEMENT_CHARACTER = '\uFFFC';

export const ZWNBSP = '\uFEFF';

const reservedCharacters = new RegExp(`[${ZWNBSP}${OBJECT_REPLACEMENT_CHARACTER}]`, 'g');

export const removeReservedCharacters = (text: string): string =>
  text.replace(reservedCharacters, '');
