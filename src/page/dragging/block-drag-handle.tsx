import './dragging.css';
import { getOverflowAncestors } from '@floating-ui/react-dom';
import { type PointerEvent, useContext, useEffect, useEffectEvent, useRef } from 'react';
import { type BlockBox, BlockRefs } from '@/canvas';
import { blockEditorStore } from '@/document';
import { glyphs, Icon } from '@/icons';
import { useRegistry, useSelect } from '@/platform';
import { findElement } from '../supports/block-elements';
import { type Point, useBlockDropTarget } from './use-block-drop-target';

/** Pixels from an end of what scrolls the post, within which it goes along. */
const zone = 40;
/** Pixels for each frame. */
const pace = 6;

/** Runs in every frame while blocks are dragged, and listens for the key that ends it. */
function useWhileDragging(isDragging: boolean, onFrame: () => void, onEscape: () => void) {
  const draw = useEffectEvent(onFrame);
  const cancel = useEffectEvent(onEscape);
  useEffect(() => {
    if (!isDragging) return;
    let frame = requestAnimationFrame(function follow() {
      draw();
      frame = requestAnimationFrame(follow);
    });
    const press = ({ key }: KeyboardEvent) => key === 'Escape' && cancel();
    window.addEventListener('keydown', press, true);
    return () => {
      cancelAnimationFrame(frame);
      window.removeEventListener('keydown', press, true);
    };
  }, [isDragging]);
}

/** Takes the selected blocks along with a pointer. */
function useBlockDrag() {
  const registry = useRegistry();
  const canvas = registry.select(blockEditorStore);
  const { startDraggingBlocks, stopDraggingBlocks } = registry.dispatch(blockEditorStore);
  const { refs } = useContext(BlockRefs);
  const { onBlockDragOver, onBlockDragEnd, onBlockDrop, line } = useBlockDropTarget();
  const pointer = useRef<Point>(undefined);
  const isDragging = useSelect((select) => select(blockEditorStore).isDraggingBlocks(), []);

  /** What scrolls the post. */
  function getFrame(): Element {
    const block = findElement(refs, canvas.getSelectedBlockClientIds()[0]);
    const scrolling = block && getOverflowAncestors(block).find((part) => part instanceof Element);
    return scrolling ?? document.documentElement;
  }
  function aim({ x, y }: Point) {
    const { left, right, top, bottom } = getFrame().getBoundingClientRect();
    // Who lets go outside the post leaves the blocks where they are.
    if (x < left || x > right || y < top || y > bottom) onBlockDragEnd();
    else onBlockDragOver({ x, y });
  }
  function scrollAtEnds() {
    if (!pointer.current) return;
    const frame = getFrame();
    const { top, bottom } = frame.getBoundingClientRect();
    const { y } = pointer.current;
    const isNear = (end: number) => Math.abs(y - end) < zone;
    if (!isNear(top) && !isNear(bottom)) return;
    frame.scrollBy(0, isNear(top) ? -pace : pace);
    aim(pointer.current);
  }
  function end() {
    pointer.current = undefined;
    onBlockDragEnd();
    if (canvas.isDraggingBlocks()) stopDraggingBlocks();
  }
  useWhileDragging(isDragging, scrollAtEnds, end);
  const leave = useEffectEvent(end);
  useEffect(() => () => leave(), []);

  return {
    /** Shows where the blocks would land. */
    line,
    begin() {
      if (!isDragging) startDraggingBlocks(canvas.getSelectedBlockClientIds());
    },
    move(point: Point) {
      if (!canvas.isDraggingBlocks()) return;
      pointer.current = point;
      aim(point);
    },
    drop() {
      const srcClientIds = canvas.getDraggedBlockClientIds();
      const srcRootClientId = canvas.getBlockRootClientId(srcClientIds[0]) ?? '';
      if (srcClientIds.length) onBlockDrop({ type: 'block', srcClientIds, srcRootClientId });
      end();
    },
    /** Leaves the blocks where they are. */
    end,
  };
}

/**
 * Takes the selected blocks along while a mouse or a finger holds it, and shows where they would land. By
 * keys, blocks are moved with the buttons of `BlockMover`.
 */
export function BlockDragHandle() {
  const canMove = useSelect((select) => {
    const { getSelectedBlockClientIds, getBlockRootClientId, canMoveBlocks } =
      select(blockEditorStore);
    const selected = getSelectedBlockClientIds();
    return selected.length > 0 && canMoveBlocks(selected, getBlockRootClientId(selected[0]));
  }, []);
  const { line, begin, move, drop, end } = useBlockDrag();
  if (!canMove) return null;
  return (
    <div
      aria-hidden
      className="page-drag-handle"
      // The text keeps the focus.
      onMouseDown={(event) => event.preventDefault()}
      onPointerCancel={end}
      onPointerDown={({ button, currentTarget, pointerId }: PointerEvent<HTMLElement>) => {
        if (button) return;
        currentTarget.setPointerCapture(pointerId);
        begin();
      }}
      onPointerMove={({ clientX, clientY }) => move({ x: clientX, y: clientY })}
      onPointerUp={drop}
    >
      <Icon icon={glyphs.dragHandle} />
      {line && <DropLine {...line} />}
    </div>
  );
}

/** Lies above everything, where no container cuts it off. */
const DropLine = ({ x, y, width, height }: BlockBox) => (
  <div
    ref={(line) => line?.showPopover()}
    className="page-drop-line"
    popover="manual"
    style={{ left: x, top: y, width, height }}
  />
);
