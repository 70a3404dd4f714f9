import { type Attributes, type Block, createBlock } from '@/content';

/** A column as the width functions need it; whole blocks serve, too. */
export type ColumnRecord = Pick<Block, 'clientId' | 'attributes'>;

type Attributed = Pick<ColumnRecord, 'attributes'>;

/** Widths in percent, by client id. */
export type ColumnWidths = Readonly<Record<string, number>>;

/** The number that a width begins with, rounded to two decimals; nothing for a text without one. */
export function toWidthPrecision(value: unknown): number | undefined {
  const width = Number.parseFloat(String(value));
  return Number.isFinite(width) ? Number(width.toFixed(2)) : undefined;
}

/**
 * The width of a column in percent, whatever unit was stored. A column without a width has an equal
 * share.
 */
export const getEffectiveColumnWidth = ({ attributes }: Attributed, columnCount: number): number =>
  toWidthPrecision(attributes.width) ?? toWidthPrecision(100 / columnCount) ?? 0;

export const getTotalColumnsWidth = (
  columns: readonly ColumnRecord[],
  columnCount = columns.length,
): number =>
  columns.reduce((total, column) => total + getEffectiveColumnWidth(column, columnCount), 0);

const mapWidths = (
  columns: readonly ColumnRecord[],
  getWidth: (column: ColumnRecord) => number,
): ColumnWidths => Object.fromEntries(columns.map((column) => [column.clientId, getWidth(column)]));

/** The widths scaled so that together they fill the available one. */
export function getRedistributedColumnWidths(
  columns: readonly ColumnRecord[],
  availableWidth: number,
  columnCount = columns.length,
): ColumnWidths {
  const total = getTotalColumnsWidth(columns, columnCount);
  const scale = (column: ColumnRecord) =>
    total
      ? (availableWidth * getEffectiveColumnWidth(column, columnCount)) / total
      : availableWidth / columns.length;
  return mapWidths(columns, (column) => toWidthPrecision(scale(column)) ?? 0);
}

export const hasExplicitPercentColumnWidths = (columns: readonly ColumnRecord[]): boolean =>
  columns.every(({ attributes: { width } }) =>
    typeof width === 'string'
      ? width.endsWith('%') && toWidthPrecision(width) !== undefined
      : Number.isFinite(width),
  );

export const getMappedColumnWidths = <Column extends ColumnRecord>(
  columns: readonly Column[],
  widths: ColumnWidths,
): Column[] =>
  columns.map((column) => ({
    ...column,
    attributes: { ...column.attributes, width: `${widths[column.clientId]}%` } as Attributes,
  }));

export const isPercentageUnit = (unit: string | undefined): boolean => unit === '%';

/** A width as it is kept, within what its unit allows. */
export function getWidthWithUnit(width: number | string, unit: string): string {
  const number = Math.max(0, Number.parseFloat(String(width)) || 0);
  return `${isPercentageUnit(unit) ? Math.min(number, 100) : number}${unit}`;
}

/**
 * The widths of columns as numbers without their units, or with `isParsed` false as they are kept.
 */
export function getWidths(columns: readonly Attributed[], isParsed?: true): number[];
export function getWidths(columns: readonly Attributed[], isParsed: false): (number | string)[];
export function getWidths(columns: readonly Attributed[], isParsed = true): (number | string)[] {
  return columns.map(({ attributes: { width } }) => {
    const number = Number.parseFloat(width);
    if (!Number.isFinite(number)) return 100 / columns.length;
    return isParsed ? number : width;
  });
}

/**
 * The columns after somebody has changed their number: new ones are added at the end, or the last
 * ones removed. If all of them have percentages, the row is divided anew.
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
