import { getShown, isFormed, readTransform } from './boxes.mjs';

/** Whether a point of a box's own is in it, or in the margin that a finger may take. */
function isInside({ props }, frame, { x, y }) {
  const all = Number(props.hitSlop) || 0;
  const { left = all, top = all, right = all, bottom = all } = props.hitSlop ?? {};
  return x >= -left && x < frame.width + right && y >= -top && y < frame.height + bottom;
}

/**
 * The view that gets a touch at a point of the box that it stands in, as a phone finds it
 * (`RCTViewComponentView::betterHitTest`, `TouchTargetHelper::findTouchTargetView`).
 */
export function findTouched(box, point) {
  const { children, props, scrolled } = box;
  const takes = props.pointerEvents ?? 'auto';
  if (takes === 'none' || props.display === 'none') return undefined;
  const frame = getShown(box);
  const moved = readTransform(props);
  const here = { x: point.x - frame.x - moved.x, y: point.y - frame.y - moved.y };
  const isHere = isInside(box, frame, here);
  const isClipped = props.overflow === 'hidden' || props.overflow === 'scroll';
  if (isClipped && !isHere) return undefined;
  const within = { x: here.x + scrolled.x, y: here.y + scrolled.y };
  const inOrder = children.toSorted(
    (one, other) => (one.props.zIndex ?? 0) - (other.props.zIndex ?? 0),
  );
  if (takes !== 'box-only')
    for (const child of inOrder.reverse()) {
      const found = findTouched(child, within);
      if (found) return found;
    }
  return isHere && takes !== 'box-none' && isFormed(box) ? box : undefined;
}
