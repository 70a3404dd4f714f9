import type { SelectionPoint } from './state';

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
