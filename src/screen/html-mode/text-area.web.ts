import type { ScrollView, TextInput } from 'react-native';

/** The space between the caret and the keyboard. */
const distance = 8;

/** Otherwise the browser works the direction out from the text: seconds in a long post. */
export const browserProps: object = { dir: 'ltr' };

export const browserScrollView: object = { scrollPaddingBottom: distance };

/**
 * Finds the lower edge of the caret's line. Browsers don't tell it for a text area, so this measures
 * a copy that holds the text from the first visible line to the caret.
 */
function getCaretBottom(area: HTMLTextAreaElement, visibleTop: number): number | undefined {
  const { left, top } = area.getBoundingClientRect();
  const { paddingLeft, paddingTop } = getComputedStyle(area);
  const lineTop = Math.max(visibleTop, top + Number.parseFloat(paddingTop));
  const x = left + Number.parseFloat(paddingLeft);
  const start = document.caretPositionFromPoint?.(x, lineTop + 1);
  if (start?.offsetNode !== area) return undefined;
  const copy = document.createElement('textarea');
  copy.className = area.className;
  copy.value = area.value.slice(start.offset, area.selectionEnd);
  copy.style.cssText = area.style.cssText;
  const width = `${area.offsetWidth}px`;
  Object.assign(copy.style, { position: 'absolute', visibility: 'hidden', paddingBlock: 0, width });
  area.before(copy);
  const height = copy.offsetHeight;
  copy.remove();
  return lineTop + height;
}

/** Scrolls until the caret is above the keyboard. Browsers do that only while somebody types. */
export function revealCaret(scrollView: ScrollView | null, field: TextInput | null): void {
  const area = field as unknown as HTMLTextAreaElement | null;
  if (!scrollView || !area || document.activeElement !== area) return;
  const scroller = scrollView.getScrollableNode() as HTMLElement;
  const { top, bottom } = scroller.getBoundingClientRect();
  const hidden = (getCaretBottom(area, top) ?? 0) + distance - bottom;
  if (hidden > 0) scroller.scrollTop += hidden;
}
