import { type Block, createBlock } from '@/content';

/**
 * The columns after somebody has changed their number. New ones are added at the end. Empty ones go
 * first, and then the last ones with what they hold.
 */
export function changeColumnCount(columns: readonly Block[], count: number): readonly Block[] {
  const surplus = columns.length - count;
  if (surplus <= 0)
    return [
      ...columns,
      ...Array.from({ length: -surplus }, () => createBlock('vantrel/layout-grid-column')),
    ];
  const leaving = columns.filter(({ innerBlocks }) => !innerBlocks.length).slice(-surplus);
  return columns.filter((column) => !leaving.includes(column)).slice(0, count);
}
