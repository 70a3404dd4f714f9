import { useContext, useMemo, useRef, useState } from 'react';
import {
  type BlockBox,
  type BlockDrop,
  BlockRefs,
  dropBlocks,
  getNearestBlockIndex,
} from '@/canvas';
import { blockEditorStore } from '@/document';
import { type Registry, useRegistry } from '@/platform';
import { getLayoutType, getUsedLayout } from '@/styles';
import { findElement, type Refs } from '../supports/block-elements';
import { getDropLine, isRow } from './drop-line';

/** In pixels of the window, as all places here. */
export type Point = Pick<BlockBox, 'x' | 'y'>;

interface DropTarget {
  readonly rootClientId: string;
  readonly index: number;
  readonly line: BlockBox;
}

/** Pixels at the upper and lower end of a container where a block lands beside it, not inside. */
const edge = 6;

function isInside(element: Element, { x, y }: Point): boolean {
  const { left, right, top, bottom } = element.getBoundingClientRect();
  return x >= left && x <= right && y > top + edge && y < bottom - edge;
}

/**
 * The innermost container at a point that takes the dragged blocks, else the one that they are in. New
 * blocks are asked for when they are dropped.
 */
function findContainer({ select }: Registry, refs: Refs, point: Point): string {
  const canvas = select(blockEditorStore);
  const dragged = canvas.getDraggedBlockClientIds();
  const source = canvas.getBlockRootClientId(dragged[0]) ?? '';
  const takesBlocks = (clientId: string) =>
    dragged.length
      ? clientId === source || canvas.canTransferBlocks(dragged, source, clientId)
      : Boolean(canvas.getBlockListSettings(clientId));
  let container = source;
  let inner: string | undefined = '';
  while (inner !== undefined) {
    if (takesBlocks(inner)) container = inner;
    inner = canvas.getBlockOrder(inner).find((clientId) => {
      const element = findElement(refs, clientId);
      return element && !dragged.includes(clientId) && isInside(element, point);
    });
  }
  return container;
}

/** Where in a container a block lands that is dropped at a point. */
function findTarget(registry: Registry, refs: Refs, rootClientId: string, point: Point) {
  const canvas = registry.select(blockEditorStore);
  function getBox(clientId: string): BlockBox | undefined {
    const element = findElement(refs, clientId);
    if (!element) return undefined;
    const { x, y, width, height } = element.getBoundingClientRect();
    return { x, y, width, height };
  }
  const boxes = canvas
    .getBlockOrder(rootClientId)
    .map(getBox)
    .filter((box) => box !== undefined);
  const container = canvas.getBlock(rootClientId);
  const layout = container ? getUsedLayout(container.name, container.attributes) : {};
  const isBeside =
    boxes.length > 1
      ? isRow(boxes)
      : getLayoutType(layout.type).getOrientation(layout) === 'horizontal';
  const orientation = isBeside ? 'horizontal' : 'vertical';
  const { isRTL } = canvas.getSettings();
  const index = getNearestBlockIndex(boxes, point, orientation, isRTL) ?? 0;
  const { x, y, width, height } = getBox(rootClientId) ?? { ...point, width: 0, height: 0 };
  const line = boxes.length
    ? getDropLine({ boxes, orientation, isRTL }, index)
    : { x, y: y + height / 2, width, height: 0 };
  return { rootClientId, index, line };
}

export interface BlockDropTargetOptions {
  /** The container that takes the blocks, "" for the post; the innermost one at the point when absent. */
  readonly rootClientId?: string;
}

/** Where dragged blocks would land in a web page, and how they get there. */
export function useBlockDropTarget({ rootClientId }: BlockDropTargetOptions = {}) {
  const registry = useRegistry();
  const { refs } = useContext(BlockRefs);
  const [target, setTarget] = useState<DropTarget>();
  /** For a drop that comes before the next drawing. */
  const latest = useRef(target);
  const handlers = useMemo(() => {
    function aim(next: DropTarget | undefined) {
      latest.current = next;
      setTarget(next);
    }
    return {
      onBlockDragOver(point: Point) {
        const container = rootClientId ?? findContainer(registry, refs, point);
        aim(findTarget(registry, refs, container, point));
      },
      onBlockDragEnd: () => aim(undefined),
      /** Does nothing while there is no target. */
      onBlockDrop(drop: DraggedBlocks) {
        if (!latest.current) return;
        const { rootClientId: targetRootClientId, index: targetBlockIndex } = latest.current;
        dropBlocks(registry, { ...drop, targetRootClientId, targetBlockIndex });
      },
    };
  }, [registry, refs, rootClientId]);
  return { ...handlers, targetBlockIndex: target?.index ?? null, line: target?.line };
}

/** A drop whose place is still to be said. */
type DraggedBlocks = BlockDrop extends infer Drop
  ? Drop extends BlockDrop
    ? Omit<Drop, 'targetRootClientId' | 'targetBlockIndex'>
    : never
  : never;
