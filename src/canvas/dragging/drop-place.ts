import type { RowPositions } from '@/controls';

/** Before which row a point of the list is: the upper half of a row counts for its start. */
export function getNearestBlockIndex(rows: RowPositions, y: number): number {
  if (!rows.count) return 0;
  const index = rows.indexAt(y);
  const middle = (rows.topOf(index) + rows.topOf(index + 1)) / 2;
  return y > middle ? index + 1 : index;
}
