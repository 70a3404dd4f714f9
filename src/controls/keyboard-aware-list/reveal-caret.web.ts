import type { ScrollView } from 'react-native';
import type { Insets } from './scroll-area';

/** Between the caret and what covers the text. */
const distance = 8;

/** Where the caret is in the window. */
export function getCaret(): DOMRect | undefined {
  const selection = getSelection();
  if (!selection?.focusNode) return undefined;
  const caret = document.createRange();
  caret.setStart(selection.focusNode, selection.focusOffset);
  const [rectangle] = caret.getClientRects();
  if (rectangle) return rectangle;
  // In an empty line a caret has no rectangle.
  const { focusNode } = selection;
  const element = focusNode instanceof Element ? focusNode : focusNode.parentElement;
  return element?.getBoundingClientRect();
}

/** Scrolls as far as the edited text's caret is out of sight; browsers do so only while typing. */
export function revealCaret(scrollView: ScrollView, { topInset, bottomInset }: Insets): void {
  const scroller = scrollView.getScrollableNode() as HTMLElement;
  const caret = scroller.contains(document.activeElement) && getCaret();
  if (!caret) return;
  const { top, bottom } = scroller.getBoundingClientRect();
  const below = caret.bottom + distance - (bottom - bottomInset);
  const above = top + topInset + distance - caret.top;
  if (below > 0) scroller.scrollTop += below;
  else if (above > 0) scroller.scrollTop -= above;
}
