import {
  type ColumnRecord,
  type ColumnWidths,
  getEffectiveColumnWidth,
} from '@/blocks/columns/column-widths';

export const getColumnWidths = (
  columns: readonly ColumnRecord[],
  columnCount = columns.length,
): ColumnWidths =>
  Object.fromEntries(
    columns.map((column) => [column.clientId, getEffectiveColumnWidth(column, columnCount)]),
  );
