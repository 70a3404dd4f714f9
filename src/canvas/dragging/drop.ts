import { type Block, cloneBlock } from '@/content';
import { blockEditorStore } from '@/document';
import type { Registry } from '@/platform';

/** In points, on the ground that scrolls with the blocks. */
export interface BlockBox {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

type Point = Pick<BlockBox, 'x' | 'y'>;

/** From a number to the nearest one of a range. */
const getGap = (value: number, start: number, size: number): number =>
  Math.max(start - value, value - start - size, 0);

/**
 * Before which block of a list a point is, `boxes.length` at its end. Blocks in a row have their ends at
 * the side to which people read.
 */
export function getNearestBlockIndex(
  boxes: readonly BlockBox[],
  { x, y }: Point,
  orientation?: 'horizontal' | 'vertical',
  isRTL = false,
): number | undefined {
  let nearest = Infinity;
  let index: number | undefined;
  for (const [place, box] of boxes.entries()) {
    const isRow = orientation === 'horizontal';
    const [along, start, size] = isRow ? [x, box.x, box.width] : [y, box.y, box.height];
    const across = isRow ? getGap(y, box.y, box.height) : getGap(x, box.x, box.width);
    const [toStart, toEnd] = [Math.abs(along - start), Math.abs(along - start - size)];
    const distance = Math.hypot(Math.min(toStart, toEnd), across);
    if (distance >= nearest) continue;
    nearest = distance;
    const isBehind = toEnd < toStart;
    index = place + Number(isRow && isRTL ? !isBehind : isBehind);
  }
  return index;
}

interface DropPlace {
  /** The container; the post when absent. */
  readonly targetRootClientId?: string;
  /** Before which of its blocks, the dropped ones included. */
  readonly targetBlockIndex: number;
}

/** Blocks that somebody has dragged: from elsewhere in the post, or new ones from a list to choose from. */
export type BlockDrop = DropPlace &
  (
    | {
        readonly type: 'block';
        readonly srcClientIds: readonly string[];
        readonly srcRootClientId?: string;
      }
    | { readonly type: 'inserter'; readonly blocks: readonly Block[] }
  );

/** Puts dropped blocks in their place. Nothing gets into itself, or where it isn't allowed. */
export function dropBlocks(registry: Registry, drop: BlockDrop): void {
  const { targetRootClientId: target = '', targetBlockIndex: to } = drop;
  const { getBlockIndex, getClientIdsOfDescendants } = registry.select(blockEditorStore);
  const actions = registry.dispatch(blockEditorStore);
  if (drop.type === 'inserter') {
    actions.clearSelectedBlock();
    const blocks = drop.blocks.map((block) => cloneBlock(block));
    actions.insertBlocks(blocks, to, target, true, null);
    return;
  }
  const { srcClientIds: moved, srcRootClientId: source = '' } = drop;
  if ([...moved, ...getClientIdsOfDescendants(moved)].includes(target)) return;
  const from = getBlockIndex(moved[0]);
  const isBelow = source === target && from < to;
  const index = isBelow ? to - moved.length : to;
  if (source !== target || index !== from)
    actions.moveBlocksToPosition(moved, source, target, index);
}
