/*
 * Checks, with a real selection and focus, where the two hooks find the element that belongs to a
 * link format. The editable text and a paragraph outside it are put on the page once and shared by
 * both tests, while a small component hands out what the hook returned.
 */
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { useAnchor, useAnchorRef } from './anchor';
import { create } from './create';

const settings = { name: 'core/link', tagName: 'a', className: 'b' };

const text = document.createElement('div');
text.contentEditable = 'true';
text.innerHTML = '<i>one</i> <a class="b">two</a>';
const outside = document.createElement('p');
outside.textContent = 'three';
document.body.append(text, outside);
const [one, two] = text.children;

const select = (element: Element) => getSelection()!.collapse(element.firstChild, 1);

test('the anchor follows the selection while the text has the focus', async () => {
  let anchor: ReturnType<typeof useAnchor>;
  function Popover() {
    anchor = useAnchor({ editableContentElement: text, settings });
    return null;
  }
  await render(<Popover />);
  text.focus();
  select(two);
  await expect.poll(() => anchor).toBe(two);
  select(one);
  await expect.poll(() => anchor).not.toBe(two);
  // No link is around `one`, so a virtual anchor stands in. The caret after the first letter puts
  // it to the right of the element's own edge.
  expect(anchor!.getBoundingClientRect().left).toBeGreaterThan(one.getBoundingClientRect().left);

  text.blur();
  const last = anchor;
  select(outside);
  // Losing the focus took the hook's listener away. Waiting for the event makes sure that the
  // selection has changed before the old anchor is compared.
  await new Promise((resolve) =>
    document.addEventListener('selectionchange', resolve, { once: true }),
  );
  expect(anchor).toBe(last);
});

test('the older hook finds the element of an active format, else the selection', async () => {
  select(two);
  const found: unknown[] = [];
  function Popover({ activeFormats }: { activeFormats: readonly { readonly type: string }[] }) {
    const value = { ...create({ text: 'two' }), start: 1, end: 1, activeFormats };
    found.push(useAnchorRef({ ref: { current: text }, value, settings }));
    return null;
  }
  const { rerender } = await render(<Popover activeFormats={[{ type: 'core/link' }]} />);
  expect(found.at(-1)).toBe(two);
  await rerender(<Popover activeFormats={[]} />);
  expect(found.at(-1)).toBeInstanceOf(Range);
});
