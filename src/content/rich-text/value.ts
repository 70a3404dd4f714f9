/** One inline format, or one inline object. Shared between characters and values, never changed. */
export interface RichTextFormat {
  /** The name of a registered format type ("core/bold"), else a tag name ("sub"). */
  readonly type: string;
  /** Name of the element that the format was read from; only on formats of registered types. */
  readonly tagName?: string;
  /**
   * The attributes by the format type's own keys, or by HTML names where no type claims the
   * element.
   */
  readonly attributes?: Readonly<Record<string, string | undefined>>;
  /** Attributes that the format type doesn't know, by their HTML names. */
  readonly unregisteredAttributes?: Readonly<Record<string, string>>;
  /**
   * The whole element of an object with content. Its attributes are those above, not the ones in
   * here.
   */
  readonly outerHTML?: string;
}

/** The formats of a character, those of the outer elements first. */
export type FormatList = readonly RichTextFormat[];

/**
 * A text with its formats. Both lists have a position for each 16-bit unit of the text; most are
 * empty. Values and their lists are never changed, so they may be shared and remembered.
 */
export interface RichTextValue {
  /** The characters; a line feed is a line break. */
  readonly text: string;
  /** The formats of each character. Neighbours inside one element hold the identical record. */
  readonly formats: readonly (FormatList | undefined)[];
  /** For an object character the object, for a line separator the lists that its line is in. */
  readonly replacements: readonly (RichTextFormat | FormatList | undefined)[];
  /** The selection, in units of the text; both absent when there is none. */
  readonly start?: number;
  readonly end?: number;
  /** The formats that text typed at the caret will have. */
  readonly activeFormats?: FormatList;
}

/** The character that begins each line of a text of several lines, except for the first. */
export const LINE_SEPARATOR = '\u2028';

/** The character that stands for an image or another inline object. */
export const OBJECT_REPLACEMENT_CHARACTER = '\uFFFC';

const ZWNBSP = '\uFEFF';

const reservedCharacters = new RegExp(`[${ZWNBSP}${OBJECT_REPLACEMENT_CHARACTER}]`, 'g');

/** A text from outside, without characters that would stand for something else here. */
export const removeReservedCharacters = (text: string): string =>
  text.replace(reservedCharacters, '');

/** Whether there is a caret, rather than a selected part or nothing. */
export const isCollapsed = ({ start, end }: RichTextValue): boolean =>
  start !== undefined && start === end;

/** Whether the caret stands in a line without text. */
export function isEmptyLine({ text, start, end }: RichTextValue): boolean {
  if (start !== end) return false;
  if (text === '') return true;
  if (start === undefined) return false;
  const isEdge = (character: string | undefined) =>
    character === undefined || character === LINE_SEPARATOR;
  return isEdge(text[start - 1]) && isEdge(text[start]);
}

/** The plain text: without objects, each line on its own. */
export const getTextContent = ({ text }: RichTextValue): string =>
  text.replaceAll(OBJECT_REPLACEMENT_CHARACTER, '').replaceAll(LINE_SEPARATOR, '\n');

export const isEmpty = ({ text }: RichTextValue): boolean => text.length === 0;
