import {
  type Attributes,
  type Block,
  type BlockAttributeDefinition,
  create,
  getBlockType,
  insert,
  type RichTextValue,
  remove,
  toHTMLString,
} from '@/content';
import type { SelectionPoint } from './state';

/** How the rich-text functions read an attribute of this definition. */
export const mapRichTextSettings = (definition: BlockAttributeDefinition) => ({
  multilineTag: definition.multiline,
  multilineWrapperTags: definition.__unstableMultilineWrapperTags as readonly string[] | undefined,
  preserveWhiteSpace: definition.__unstablePreserveWhiteSpace,
});

export const getAttributeDefinition = (
  blockName: string,
  attributeKey: string | undefined,
): BlockAttributeDefinition | undefined =>
  attributeKey === undefined ? undefined : getBlockType(blockName)?.attributes[attributeKey];

/** The attributes with one text changed as rich text. */
export function editText(
  blockName: string,
  attributes: Attributes,
  attributeKey: string,
  edit: (value: RichTextValue) => RichTextValue,
): Attributes {
  const settings = mapRichTextSettings(getAttributeDefinition(blockName, attributeKey) ?? {});
  const value = edit(create({ html: attributes[attributeKey], ...settings }));
  return { ...attributes, [attributeKey]: toHTMLString({ value, ...settings }) };
}

export const withText = (
  block: Block,
  attributeKey: string,
  edit: (value: RichTextValue) => RichTextValue,
): Block => ({
  ...block,
  attributes: editText(block.name, block.attributes, attributeKey, edit),
});

/**
 * The mark that stands at the caret while a block type joins two texts, so that the caret is found
 * again in the result. It is the control character "start of selected area", which no text holds.
 */
export const START_OF_SELECTED_AREA = '\u0086';

export const markCaret =
  (start: number, end = start) =>
  (value: RichTextValue): RichTextValue =>
    insert(value, START_OF_SELECTED_AREA, start, end);

/** The key of the attribute whose text holds the mark. */
export const retrieveSelectedAttribute = (
  attributes: Attributes | null | undefined,
): string | undefined =>
  Object.keys(attributes ?? {}).find((key) => {
    const value = attributes![key];
    return typeof value === 'string' && value.includes(START_OF_SELECTED_AREA);
  });

export interface UnmarkedText {
  readonly attributes: Attributes;
  /** Where the mark stood; absent when no text held it. */
  readonly caret?: { readonly attributeKey: string; readonly offset: number };
}

/** Takes the mark out of a block's texts, and tells where it stood. */
export function unmarkCaret(blockName: string, attributes: Attributes): UnmarkedText {
  const attributeKey = retrieveSelectedAttribute(attributes);
  if (!attributeKey) return { attributes };
  let offset = 0;
  const unmarked = editText(blockName, attributes, attributeKey, (value) => {
    offset = value.text.indexOf(START_OF_SELECTED_AREA);
    return remove(value, offset, offset + 1);
  });
  return { attributes: unmarked, caret: { attributeKey, offset } };
}

/**
 * A block without marks. One that ended up in another block than the caret must not be saved with
 * it.
 */
export const withoutCaretMark = (block: Block): Block => ({
  ...block,
  attributes: unmarkCaret(block.name, block.attributes).attributes,
  innerBlocks: block.innerBlocks.map(withoutCaretMark),
});

/** A place in a text. */
export type TextPoint = Required<SelectionPoint>;
export type TextRange = readonly [first: TextPoint, last: TextPoint];

const isInText = (point: SelectionPoint): point is TextPoint =>
  point.clientId !== undefined && point.attributeKey !== undefined && point.offset !== undefined;

/** Both ends of a selection from text to text across siblings, in the order of the document. */
export function toTextRange(
  start: SelectionPoint,
  end: SelectionPoint,
  placeOf: (clientId: string) => readonly [container: string | null, index: number],
): TextRange | undefined {
  if (start.clientId === end.clientId || !isInText(start) || !isInText(end)) return undefined;
  const [startContainer, startIndex] = placeOf(start.clientId);
  const [endContainer, endIndex] = placeOf(end.clientId);
  if (startContainer === null || startContainer !== endContainer) return undefined;
  return startIndex < endIndex ? [start, end] : [end, start];
}
