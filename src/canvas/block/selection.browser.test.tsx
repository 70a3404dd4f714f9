import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { getDefaultRegistry } from '@/platform';
import { actions, canvas, column, columns, find, open, p, post, read } from '../canvas.fixture';
import { createBlockHandlers } from './block-handlers';

const nameOfSelected = () => canvas.getBlockName(canvas.getSelectedBlockClientId());

test('taps go one level deeper each, and beside the selected block at once', async () => {
  await open(post(columns(column(p('One'), p('Two'))), p('Outside')));
  const one = page.getByText('One');
  for (const name of ['core/columns', 'core/column', 'core/paragraph']) {
    await userEvent.click(one, { force: true });
    expect(nameOfSelected()).toBe(name);
  }
  expect(document.activeElement).toBe(one.element());
  await userEvent.click(page.getByText('Two'));
  expect(canvas.isBlockSelected(find('Two'))).toBe(true);
  // Not by a tap, after which the post would settle.
  actions.selectBlock(find('Outside'));
  await userEvent.click(one, { force: true });
  expect(nameOfSelected()).toBe('core/columns');
});

test('a tap in the gap between two texts goes to the nearer one, and writing goes on', async () => {
  // Nothing is selected yet: when buttons go above what is tapped, the post settles afterwards.
  await open(post(p('One'), p('Two'), p('Three')));
  const ground = page.getByTestId('block-list-wrapper');
  const tap = (y: number) =>
    userEvent.click(ground, {
      position: { x: 60, y: y - ground.element().getBoundingClientRect().top },
    });
  const box = (text: string) => page.getByText(text).element().getBoundingClientRect();

  await tap(box('Two').top - 12);
  expect(read()).toBe(post(p('One'), p('|Two'), p('Three')));
  await tap(box('One').top - 12);
  await tap(box('Two').bottom + 12);
  expect(read()).toBe(post(p('One'), p('Two|'), p('Three')));
  // Below the post, that is a new one.
  await userEvent.click(ground, { position: { x: 60, y: 690 } });
  expect(read()).toBe(post(p('One'), p('Two'), p('Three'), p('|')));
});

test('the screen reader hears of a block as a whole until something in it is selected', async () => {
  const screen = await open(post(columns(column(p('One'))), p('Outside')));
  const block = screen.getByRole('button', { name: 'Columns Block. Row 1' });
  await block.click();
  expect(block.query()).toBeNull();
  await screen.getByRole('button', { name: 'Column Block. Row 1' }).click();
  const inner = screen.getByRole('button', { name: 'Paragraph Block. Row 1. One' });
  await expect.element(inner).toBeInTheDocument();
});

test('a block that can’t be read can be recovered', async () => {
  const broken = '<!-- qz:paragraph -->\n<p><i>One</i></p><div></div>\n<!-- /qz:paragraph -->';
  const screen = await open(broken);
  await screen.getByRole('button', { name: 'Paragraph block. This block has inv' }).click();
  expect(read()).toBe(p('<i>One</i>'));
});

test('a block writes to itself, and to all that are selected with it', async () => {
  await open(post(p('One'), p('Two'), p('Three')));
  actions.multiSelect(find('One'), find('Two'));
  const change = (text: string, align: string) =>
    createBlockHandlers(getDefaultRegistry(), find(text)).setAttributes({ align });
  change('Three', 'right');
  change('One', 'center');
  expect(canvas.getBlocks().map(({ attributes }) => attributes.align)).toEqual([
    'center',
    'center',
    'right',
  ]);
});
