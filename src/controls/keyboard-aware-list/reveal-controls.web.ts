import type { View } from 'react-native';
import { getCaret } from './reveal-caret.web';

const distance = 8;

const canScroll = (element: Element) => /auto|scroll/.test(getComputedStyle(element).overflowY);

/**
 * Scrolls controls that stand under the edited text into sight when they are just out of it. The
 * caret stays in sight, too.
 */
export function revealControls(controls: View | null): void {
  const element = controls as unknown as HTMLElement | null;
  let scroller = element?.parentElement;
  while (scroller && !canScroll(scroller)) scroller = scroller.parentElement;
  if (!element || !scroller) return;
  const { top, bottom } = scroller.getBoundingClientRect();
  const covered = Number.parseFloat(getComputedStyle(scroller).scrollPaddingBottom) || 0;
  const place = element.getBoundingClientRect();
  const hidden = place.bottom + distance + covered - bottom;
  const room = (getCaret()?.top ?? place.top) - distance - top;
  const isNear = hidden < place.height + 4 * distance;
  if (hidden > 0 && isNear && room >= hidden) scroller.scrollTop += hidden;
}
