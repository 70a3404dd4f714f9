import { expect, test, vi } from 'vitest';
import { type Locator, userEvent } from 'vitest/browser';
import { registerBlockType } from '@/content';
import { blockEditorStore } from '@/document';
import { useSelect } from '@/platform';
import { actions, canvas, find, group, open, p, post, read } from '../canvas.fixture';
import { InnerBlocks } from '../inner-blocks/inner-blocks';

// React tells of each failure.
vi.spyOn(console, 'error').mockImplementation(() => {});

function Fragile({ clientId, attributes }: any) {
  const count = useSelect((select) => select(blockEditorStore).getBlockCount(clientId), [clientId]);
  if (count > attributes.most) throw new Error('Too many blocks');
  return <InnerBlocks />;
}
registerBlockType('test/fragile', {
  title: 'Fragile',
  attributes: { most: { type: 'number' } },
  edit: Fragile,
  save: () => <InnerBlocks.Content />,
});
const fragile = (most: number, ...blocks: readonly string[]) =>
  `<!-- qz:test/fragile {"most":${most}} -->\n${post(...blocks)}\n<!-- /qz:test/fragile -->`;

test('a view that fails leaves a card, and the post as it was', async () => {
  const stored = (...first: readonly string[]) =>
    post(group(fragile(1, ...first)), p('Outside'), fragile(0, p('Last')));
  const screen = await open(stored(p('One'), p('Two')));
  const cards = screen.getByText('Problem displaying block');
  const [inner, last] = [canvas.getBlockParents(find('One'))[1], canvas.getBlockOrder()[2]];
  await expect.poll(() => cards.elements().length).toBe(2);
  await screen.getByText('Outside').click();
  await userEvent.keyboard('{End}!');
  expect(read()).toBe(stored(p('One'), p('Two')).replace('Outside', 'Outside!|'));

  // A change gives it another try, also one of what is inside.
  actions.removeBlock(find('Two'));
  await expect.element(screen.getByText('One')).toBeInTheDocument();
  actions.updateBlockAttributes(inner, { most: 0 });
  await expect.poll(() => cards.elements().length).toBe(2);
  actions.updateBlockAttributes(inner, { most: 1 });
  await expect.element(screen.getByText('One')).toBeInTheDocument();

  // Without a pointer, which could miss them: after a touch, the post settles.
  const press = async (target: Locator) => ((await target.findElement()) as HTMLElement).click();
  await press(cards.last());
  expect(canvas.getSelectedBlockClientId()).toBe(last);
  await press(screen.getByRole('button', { name: 'Move block up' }));
  expect(canvas.getBlockIndex(last)).toBe(1);
  await press(screen.getByRole('button', { name: 'Open Block Actions Menu' }));
  await press(screen.getByText('Remove block'));
  expect(canvas.getBlockCount()).toBe(2);
});
