import { type Attributes, type Block, createBlock } from '@/content';
import {
  getMappedColumnWidths,
  getRedistributedColumnWidths,
  hasExplicitPercentColumnWidths,
  toWidthPrecision,
} from './column-widths';

/**
 * The columns that a block has after their number was changed: new ones come last, and the last
 * ones go. Where all have percentages, these are shared out anew.
 */
export function changeColumnCount(
  columns: readonly Block[],
  count: number,
  verticalAlignment?: string,
): readonly Block[] {
  const isPercent = hasExplicitPercentColumnWidths(columns);
  const kept = columns.slice(0, count);
  const addedCount = count - kept.length;
  const addedWidth = toWidthPrecision(100 / count)!;
  const resized = isPercent
    ? getMappedColumnWidths(kept, getRedistributedColumnWidths(kept, 100 - addedCount * addedWidth))
    : kept;
  const attributes: Attributes = {
    verticalAlignment,
    width: isPercent ? `${addedWidth}%` : undefined,
  };
  const added = Array.from({ length: addedCount }, () => createBlock('core/column', attributes));
  return [...resized, ...added];
}
