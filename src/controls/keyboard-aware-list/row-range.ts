import type { RowPositions } from './row-positions';

/** Rows from `first` on, up to but without `end`. */
export interface RowRange {
  readonly first: number;
  readonly end: number;
}

/** A part of the list's height, from the top of the first row. */
export interface Span {
  readonly top: number;
  readonly height: number;
}

/** Drawn ahead on each side of the visible part, as a share of its height. */
const margin = 1;
/** Rows leave later than they came, or a little scrolling to and fro would draw them each time. */
const farMargin = 1.5;
/** More new rows at once would be felt while scrolling. */
const rowsPerFrame = 4;

function rowsAround(positions: RowPositions, { top, height }: Span, share: number): RowRange {
  if (!positions.count) return { first: 0, end: 0 };
  return {
    first: positions.indexAt(top - share * height),
    end: positions.indexAt(top + (1 + share) * height) + 1,
  };
}

/**
 * The rows to draw next: all that are visible at once, and each time a few more ahead. Gives back
 * the range drawn so far when nothing is missing.
 */
export function getNextRange(
  drawn: RowRange,
  positions: RowPositions,
  visiblePart: Span,
): RowRange {
  const visible = rowsAround(positions, visiblePart, 0);
  const ahead = rowsAround(positions, visiblePart, margin);
  const allowed = rowsAround(positions, visiblePart, farMargin);
  const isNear = drawn.first <= visible.end && drawn.end >= visible.first;
  const start = isNear ? drawn : visible;
  const first = Math.min(Math.max(start.first, allowed.first), visible.first);
  const end = Math.max(Math.min(start.end, allowed.end), visible.end);
  const next = {
    first: Math.min(first, Math.max(ahead.first, first - rowsPerFrame)),
    end: Math.max(end, Math.min(ahead.end, end + rowsPerFrame)),
  };
  return next.first === drawn.first && next.end === drawn.end ? drawn : next;
}

export const isInSight = (row: Span, visiblePart: Span): boolean =>
  row.top < visiblePart.top + visiblePart.height && row.top + row.height > visiblePart.top;
