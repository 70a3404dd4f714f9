import type { BlockBox } from '@/canvas';

/** Whether blocks stand beside one another; a style sheet may have a row end up as a column. */
export const isRow = (boxes: readonly BlockBox[]): boolean =>
  boxes.some((box, index) => {
    const last = boxes[index - 1];
    return last && (box.x >= last.x + last.width || box.x + box.width <= last.x);
  });

const areInLine = (one: BlockBox, other: BlockBox): boolean =>
  one.y < other.y + other.height && other.y < one.y + one.height;

interface Blocks {
  readonly boxes: readonly BlockBox[];
  readonly orientation: 'horizontal' | 'vertical';
  readonly isRTL?: boolean;
}

/**
 * The line that shows where a dropped block lands: before the block with that index. It is as long as the
 * blocks are wide, or as high in a row, and has no thickness.
 */
export function getDropLine({ boxes, orientation, isRTL }: Blocks, index: number): BlockBox {
  const [before, after] = [boxes[index - 1], boxes[index]];
  const beside = after ?? before;
  if (orientation === 'vertical') {
    const end = before ? before.y + before.height : after.y;
    return { ...beside, y: (end + (after?.y ?? end)) / 2, height: 0 };
  }
  const getStart = ({ x, width }: BlockBox) => (isRTL ? x + width : x);
  const getEnd = ({ x, width }: BlockBox) => (isRTL ? x : x + width);
  if (!after) return { ...beside, x: getEnd(before), width: 0 };
  const isInside = before && areInLine(before, after);
  const start = getStart(after);
  return { ...beside, x: isInside ? (getEnd(before) + start) / 2 : start, width: 0 };
}
