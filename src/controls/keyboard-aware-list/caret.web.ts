import type { Stretch } from './follow';

/** See the phones' form of this file. */
export function getCaret(view: unknown): Stretch | undefined {
  const selection = getSelection();
  const isInView = (view as HTMLElement).contains(document.activeElement);
  if (!isInView || !selection?.focusNode) return undefined;
  const caret = document.createRange();
  caret.setStart(selection.focusNode, selection.focusOffset);
  const [rectangle] = caret.getClientRects();
  if (rectangle) return rectangle;
  // In an empty line a caret has no rectangle.
  const { focusNode } = selection;
  const element = focusNode instanceof Element ? focusNode : focusNode.parentElement;
  return element?.getBoundingClientRect();
}
