/*
 * Drops blocks in a browser, since the target is found from the places of real elements, and
 * compares the order in the store afterwards. Each case fills a fresh registry, draws the blocks,
 * drags over one point and drops there. The order is written as text, with the blocks inside a
 * container in brackets.
 */
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { type Block, createBlock, registerBlockType } from '@/content';
import { blockEditorStore } from '@/document';
import { createRegistry, RegistryProvider } from '@/platform';
import { useBlockRefProvider } from '../supports/block-elements';
import { useBlockDropTarget } from './use-block-drop-target';

registerBlockType('test/box', { title: 'Box', save: () => null });
const box = (clientId: string, ...innerBlocks: readonly Block[]): Block => ({
  ...createBlock('test/box', {}, innerBlocks),
  clientId,
});

/** Without blocks inside, 40 pixels high. */
const BoxView = ({ clientId, innerBlocks }: Block) => (
  <div ref={useBlockRefProvider(clientId)} style={{ minHeight: 40 }}>
    {innerBlocks.map((block) => (
      <BoxView key={block.clientId} {...block} />
    ))}
  </div>
);

// The boxes stack from 40: a to 80, b to 160 with c to 120 and e below it, d to 200. At 110 the
// end of c is nearest, so a block lands between c and e. At 83 the point is within the 6 pixels at
// the upper end of b, so it lands before b.
test.each([
  ['into a container', ['a'], 110, 'b(c a e) d'],
  ['beside a container, at its edge', ['d'], 83, 'a d b(c e)'],
  ['inside the container that it can’t leave', ['c'], 190, 'a b(e c) d', true],
  ['new into a container', [], 110, 'a b(c new e) d'],
])('a block is dropped %s', async (_, dragged, y, expected, isLocked = false) => {
  const registry = createRegistry([blockEditorStore]);
  const { resetBlocks, updateBlockListSettings, startDraggingBlocks } =
    registry.dispatch(blockEditorStore);
  const blocks = [box('a'), box('b', box('c'), box('e')), box('d')];
  resetBlocks(blocks);
  // The lock keeps c in b, which stays the target although 190 is over d.
  updateBlockListSettings('b', isLocked ? { templateLock: 'insert' } : {});
  // Must precede the drag over, which reads the dragged blocks from the store.
  if (dragged.length) startDraggingBlocks(dragged);
  const { getBlockOrder, getBlockRootClientId } = registry.select(blockEditorStore);

  let target!: ReturnType<typeof useBlockDropTarget>;
  function Post() {
    target = useBlockDropTarget();
    return blocks.map((block) => <BoxView key={block.clientId} {...block} />);
  }
  const screen = await render(
    <RegistryProvider value={registry}>
      <div style={{ position: 'absolute', top: 0, left: 0, width: 100, paddingTop: 40 }}>
        <Post />
      </div>
    </RegistryProvider>,
  );
  // The container reaches from 80 to 160.
  target.onBlockDragOver({ x: 50, y });
  // Needs no new drawing first: the handler reads its target from a ref.
  target.onBlockDrop(
    dragged.length
      ? {
          type: 'block',
          srcClientIds: dragged,
          srcRootClientId: getBlockRootClientId(dragged[0]) ?? '',
        }
      : { type: 'inserter', blocks: [box('new')] },
  );
  const show = (clientId: string): string => {
    const inside = getBlockOrder(clientId).map(show).join(' ');
    const name = clientId.length > 1 ? 'new' : clientId;
    return inside ? `${name}(${inside})` : name;
  };
  expect(getBlockOrder().map(show).join(' ')).toBe(expected);
  await screen.unmount();
});
