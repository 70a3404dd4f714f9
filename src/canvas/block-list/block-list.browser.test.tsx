import { Dimensions } from 'react-native';
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { createBlock } from '@/content';
import {
  actions,
  canvas,
  drawings,
  find,
  group,
  li,
  open,
  p,
  post,
  read,
  ul,
} from '../canvas.fixture';

const marks = () =>
  [...document.querySelectorAll('[data-testid^=block-insertion-point]')].map((mark) =>
    mark.getAttribute('data-testid')?.replace('block-insertion-point-', ''),
  );

test('a tap below the post, or on an empty one, goes on with a paragraph', async () => {
  const screen = await open(p('One'));
  const end = screen.getByRole('button', { name: 'Add paragraph block' });
  await end.click();
  await userEvent.keyboard('Two');
  expect(read()).toBe(post(p('One'), p('Two|')));

  actions.resetBlocks([]);
  await screen.getByLabelText('Start writing…').first().click();
  await userEvent.keyboard('New');
  expect(read()).toBe(p('New|'));

  actions.updateSettings({ readOnly: true });
  actions.resetBlocks([]);
  await expect.element(end).not.toBeInTheDocument();
  expect(screen.container.textContent).toBe('');
});

test('shows where the next block goes', async () => {
  await open(post(p('One'), p('Two'), group(p('Three'))));
  const places: readonly (readonly [root: string | undefined, index: number, mark?: string])[] = [
    [undefined, 1, 'before-row-2'],
    [undefined, 3, 'after-row-3'],
    [canvas.getBlockOrder()[2], 1, 'after-row-1'],
  ];
  for (const [root, index, mark] of places) {
    actions.showInsertionPoint(root, index);
    await expect.poll(marks).toEqual([mark]);
  }
  actions.hideInsertionPoint();
  await expect.poll(marks).toEqual([]);
});

test('knows how wide blocks will be, and draws each once', async () => {
  for (const width of [1000, 390]) {
    await page.viewport(width, 780);
    await expect.poll(() => Dimensions.get('window').width).toBe(width);
    drawings.clear();
    const screen = await open(post(p('One'), group(p('Two'), group(p('Three'))), ul(li('Four'))));
    await expect.poll(() => drawings.size).toBe(4);
    await new Promise((resolve) => setTimeout(resolve, 300));
    expect([...drawings.values()]).toEqual([1, 1, 1, 1]);
    await screen.unmount();
  }
});

test('a new block leaves those below as they are', async () => {
  const screen = await open(post(p('One'), p('Two'), p('Three')));
  const last = screen.getByText('Three').element();
  drawings.clear();
  actions.insertBlock(createBlock('core/paragraph', { content: 'New' }), 1);
  await expect.element(screen.getByText('New')).toBeVisible();
  expect([...drawings.keys()]).toEqual([find('New')]);
  expect(screen.getByText('Three').element()).toBe(last);
});

test('of thousands of blocks, a letter draws the one that it is typed in', async () => {
  const texts = Array.from({ length: 5000 }, (_, index) => p(`Text ${index}.`));
  const screen = await open(post(...texts));
  await screen.getByText('Text 3.').click();
  await userEvent.keyboard('{End}');
  expect(document.querySelectorAll('[role=textbox]').length).toBeLessThan(60);
  drawings.clear();
  await userEvent.keyboard('a');
  expect([...drawings.keys()]).toEqual([find('Text 3.a')]);

  const scroller = screen.getByLabelText('block-list').element();
  // The end moves on as the last rows are measured.
  function readOn() {
    scroller.scrollTop = 1e9;
    return screen.getByText('Text 4999.').elements().length;
  }
  await expect.poll(readOn).toBe(1);
  await userEvent.keyboard('b');
  expect(canvas.getBlockAttributes(find('Text 3.a'))!.content).toBe('Text 3.ab');
});
