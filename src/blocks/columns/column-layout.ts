import {
  type ColumnRecord,
  getEffectiveColumnWidth,
  getWidths,
  toWidthPrecision,
} from './column-widths';

/** The least width of a column, in points like all sizes here. */
const minWidth = 32;
const margin = 16;
const phoneWidth = 480;
const tabletWidth = 768;

/** How many columns share a row; nothing while the width of the block isn't known. */
export function getColumnsInRow(
  width: number | null | undefined,
  columnCount: number,
): number | undefined {
  if (!width) return undefined;
  if (width < phoneWidth) return 1;
  return width <= tabletWidth ? Math.min(Math.max(1, columnCount), 3) : columnCount;
}

/** What is left of a row for its columns, without the gaps between them. */
export const calculateContainerWidth = (width: number, columnsInRow: number): number =>
  width + 2 * margin - 2 * margin * columnsInRow;

export interface ContentWidth {
  readonly width: number;
  readonly maxWidth: number;
}

/** Turns a stored width into points. Gives nothing for one without a number, such as "auto". */
export type ToPoints = (columnWidth: number | string, blockWidth: number) => number | undefined;

const sum = (widths: readonly number[]) => widths.reduce((total, width) => total + width, 0);

/** The sizes at which columns are drawn, by client id. */
export function getContentWidths(
  columnsInRow: number,
  blockWidth: number,
  columnCount: number,
  columns: readonly ColumnRecord[],
  toPoints: ToPoints,
): Readonly<Record<string, ContentWidth>> {
  if (!blockWidth) return {};
  const widths = getWidths(columns, false).map((width) => toPoints(width, blockWidth) || 0);
  const total = sum(widths);
  if (!total && columns.some(({ attributes }) => attributes.width !== undefined)) {
    // All widths are zero: the columns share the row equally.
    const equal = columns.map(({ clientId }) => ({ clientId, attributes: {} }));
    return getContentWidths(columnsInRow, blockWidth, columnCount, equal, toPoints);
  }

  const rowWidth = calculateContainerWidth(blockWidth, columnsInRow);
  const wide = widths.filter((width) => (width / total) * rowWidth > minWidth);
  const narrowCount = widths.length - wide.length;
  const availableWidth = calculateContainerWidth(blockWidth - narrowCount * minWidth, columnsInRow);
  const equalWidth = rowWidth / columnsInRow;

  const getSize = (column: ColumnRecord): ContentWidth => {
    const { width } = column.attributes;
    const share = `${getEffectiveColumnWidth(column, columnCount)}%`;
    const points = toPoints(toWidthPrecision(width) === undefined ? share : width, blockWidth) || 0;
    const ownWidth = (points / blockWidth) * availableWidth;
    if (columnCount === 1 && blockWidth > tabletWidth)
      return { width: ownWidth, maxWidth: equalWidth };
    if (columnsInRow === 1 || blockWidth <= tabletWidth)
      return { width: equalWidth, maxWidth: equalWidth };
    const isNarrow = (points / total) * availableWidth <= minWidth;
    const maxWidth = isNarrow ? minWidth : (points / sum(wide)) * availableWidth;
    // Columns that don't fill the row keep their own widths.
    const isFilled = Math.round(total) >= blockWidth;
    return { width: isFilled ? maxWidth : Math.max(ownWidth, minWidth), maxWidth };
  };
  return Object.fromEntries(
    columns.map((column) => {
      const { width, maxWidth } = getSize(column);
      return [column.clientId, { width: Math.floor(width), maxWidth: Math.floor(maxWidth) }];
    }),
  );
}
