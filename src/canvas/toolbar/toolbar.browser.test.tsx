import { expect, onTestFinished, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { actions, canvas, find, group, li, open, p, post, read, ul } from '../canvas.fixture';

const containers = [group(p('One'), p('Two|')), ul(li('One'), li('Two|'))];

test.for(containers)('a block can be moved inside its container', async (container) => {
  const screen = await open(post(container, p('Three')));
  const up = screen.getByRole('button', { name: 'Move block up' });
  const down = screen.getByRole('button', { name: 'Move block down' });
  await expect.element(down).toBeDisabled();
  await up.click();
  expect(canvas.getBlockIndex(find('Two'))).toBe(0);
  await expect.element(up).toBeDisabled();

  actions.updateBlockAttributes(find('Two'), { lock: { move: true } });
  await expect.element(up).not.toBeInTheDocument();
});

test('writing goes on in a block that was moved', async () => {
  const screen = await open(post(p('One|'), p('Two')));
  await screen.getByRole('button', { name: 'Move block down' }).click();
  await userEvent.keyboard('!');
  await expect.poll(read).toBe(post(p('Two'), p('One!|')));
});

test('a double tap on a text moves no block', async () => {
  const screen = await open(post(p('One|'), p('Two'), p('Three')));
  const text = screen.getByText('Three');
  const { left, top } = text.element().getBoundingClientRect();
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  onTestFinished(() => void vi.useRealTimers());
  await userEvent.click(text, { position: { x: 12, y: 12 } });
  const up = screen.getByRole('button', { name: 'Move block up' });
  await expect.poll(() => vi.advanceTimersByTime(1) && up.query()).toBeEnabled();
  const touched = document.elementFromPoint(left + 12, top + 12)!;
  touched.dispatchEvent(new MouseEvent('click', { bubbles: true }));
  expect(canvas.getBlockIndex(find('Three'))).toBe(2);
});

test('the controls of a block at the edge of the screen come into sight with it', async () => {
  const screen = await open(post(...Array.from({ length: 40 }, (_, index) => p(`Text ${index}.`))));
  const bottomOf = (element: Element) => element.getBoundingClientRect().bottom;
  const end = bottomOf(screen.getByLabelText('block-list').element());
  const last = screen
    .getByRole('textbox')
    .elements()
    .findLast((text) => bottomOf(text) < end)!;
  await screen.getByText(last.textContent!).click();
  const up = screen.getByRole('button', { name: 'Move block up' });
  await expect.poll(() => bottomOf(up.element())).toBeLessThan(end);
  expect(document.activeElement).toBe(last);

  // A finger that moves the block on finds the button where it was.
  const down = screen.getByRole('button', { name: 'Move block down' });
  const place = bottomOf(down.element());
  for (let count = 0; count < 3; count++) {
    (down.element() as HTMLElement).click();
    await expect.poll(() => Math.abs(bottomOf(down.element()) - place)).toBeLessThan(20);
  }
});
