import { expect, onTestFinished, test, vi } from 'vitest';
import { cdp, userEvent } from 'vitest/browser';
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

test('the controls of a block come at once', async () => {
  const screen = await open(post(p('One'), p('Two'), p('Three')));
  const seen = new Set<number>();
  const observer = new MutationObserver(() => {
    const controls = screen.getByRole('button', { name: /^(?:Move block|Open)/ }).elements();
    if (controls.length) seen.add(controls.length);
  });
  observer.observe(document, { childList: true, subtree: true });
  onTestFinished(() => observer.disconnect());
  await screen.getByText('Two').click();
  await expect.element(screen.getByRole('button', { name: 'Move block up' })).toBeVisible();
  expect([...seen]).toEqual([3]);
});

/** How far the list is scrolled, and for how long a touched text stays where it is. */
const scrolls = [
  [0, 300],
  [200, 2000],
] as const;

test.for(scrolls)(
  'a second tap on a text stays on it, scrolled by %d, within %d ms',
  async ([scrolled, time]) => {
    const screen = await open(
      post(...Array.from({ length: 30 }, (_, index) => p(`Text ${index}.`))),
    );
    const order = canvas.getBlockOrder();
    screen.getByLabelText('block-list').element().scrollTop = scrolled;
    const topOf = (text: string) => screen.getByText(text).element().getBoundingClientRect().top;
    const gap = topOf('Text 2.') - topOf('Text 1.');
    const wrapper = screen.getByTestId('block-list-wrapper');
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
    onTestFinished(() => void vi.useRealTimers());

    // Each time, the controls of the block above go.
    for (const text of ['Text 5.', 'Text 6.', 'Text 7.']) {
      const top = topOf(text);
      for (let taps = 0; taps < 2; taps++) {
        await userEvent.click(wrapper, { position: { x: 30, y: top + 10 } });
        await expect.poll(() => canvas.isBlockSelected(find(text))).toBe(true);
        expect(topOf(text)).toBeCloseTo(top, 0);
        vi.advanceTimersByTime(taps * time);
        await expect.poll(() => topOf(text)).toBeCloseTo(top, 0);
      }
    }
    expect(canvas.getBlockOrder()).toBe(order);
    // Nothing is left of those controls.
    expect(topOf('Text 7.') - topOf('Text 6.')).toBeCloseTo(gap, 0);
    vi.advanceTimersByTime(2000);
    await expect.poll(() => topOf('Text 0.') < 100).toBe(true);
  },
);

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

  // They stay there while the text grows.
  for (let line = 0; line < 4; line++) {
    const text = 'A line that is long enough for a phone, or nearly so. ';
    await cdp().send('Input.insertText', { text });
    await expect.poll(() => bottomOf(up.element())).toBeLessThan(end);
  }

  // A finger that moves the block on finds the button where it was.
  const down = screen.getByRole('button', { name: 'Move block down' });
  const place = bottomOf(down.element());
  for (let count = 0; count < 3; count++) {
    (down.element() as HTMLElement).click();
    await expect.poll(() => Math.abs(bottomOf(down.element()) - place)).toBeLessThan(20);
  }
});
