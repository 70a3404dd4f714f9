import type { ScrollView, TextInput } from 'react-native';

/** Between the caret and the keyboard. */
const distance = 8;

/** What the last measuring was for: a keyboard slides in over many frames. */
let measured = { text: '', end: 0, height: 0 };

/** How far the caret's line reaches down in a text area. No browser tells: a copy that ends there does. */
function measureCaret(area: HTMLTextAreaElement): number {
  const { value: text, selectionEnd: end } = area;
  if (measured.text === text && measured.end === end) return measured.height;
  const copy = area.cloneNode() as HTMLTextAreaElement;
  // With the rest of the word, which goes to the next line as a whole.
  copy.value = text.slice(0, end) + /^\S*/.exec(text.slice(end, end + 100));
  Object.assign(copy.style, { position: 'absolute', visibility: 'hidden', paddingBottom: 0 });
  area.before(copy);
  measured = { text, end, height: copy.offsetHeight };
  copy.remove();
  return measured.height;
}

/** Scrolls as far as the caret is hidden below; browsers do so only while typing. */
export function revealCaret(scrollView: ScrollView | null, field: TextInput | null): void {
  const area = field as unknown as HTMLTextAreaElement | null;
  if (!scrollView || !area || document.activeElement !== area) return;
  const scroller = scrollView.getScrollableNode() as HTMLElement;
  const caret = area.getBoundingClientRect().top + measureCaret(area);
  const hidden = caret + distance - scroller.getBoundingClientRect().bottom;
  if (hidden > 0) scroller.scrollTop += hidden;
}
