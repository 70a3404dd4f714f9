import type { TableCell, TableRow, TableSection } from './saved-form';

/**
 * A cell on the grid of its section, on which it may cover several columns and rows. `row` and `column`
 * are its first ones.
 */
interface PlacedCell {
  readonly cell: TableCell;
  readonly row: number;
  readonly column: number;
  readonly rowCount: number;
  readonly columnCount: number;
}

/** No browser lets a cell cover more columns. */
const mostColumns = 1000;

const readSpan = (text: string | undefined, most: number): number =>
  Math.min(Math.max(Number.parseInt(text ?? '', 10) || 1, 1), most);

function place(section: TableSection): readonly PlacedCell[] {
  const placed: PlacedCell[] = [];
  /** For each column, the first row that no cell covers yet. */
  const freeFrom: number[] = [];
  for (const [row, { cells = [] }] of section.entries()) {
    let column = 0;
    for (const cell of cells) {
      while (freeFrom[column]! > row) column++;
      const rowCount = readSpan(cell.rowspan, section.length - row);
      const columnCount = readSpan(cell.colspan, mostColumns);
      placed.push({ cell, row, column, rowCount, columnCount });
      for (const end = column + columnCount; column < end; column++)
        freeFrom[column] = row + rowCount;
    }
  }
  return placed;
}

const placeRow = (section: TableSection, row: number) =>
  place(section).filter((placed) => placed.row === row);

/** The column of the grid in which a cell begins. */
export const getGridColumn = (section: TableSection, row: number, cellIndex: number): number =>
  placeRow(section, row)[cellIndex]?.column ?? cellIndex;

/** As many columns as the cells of a row reach over. */
export function getRowWidth(section: TableSection, row: number): number {
  const last = placeRow(section, row).at(-1);
  return last ? last.column + last.columnCount : 0;
}

const write = (count: number) => (count > 1 ? String(count) : undefined);

/**
 * Takes one row or column out of the grid. A cell that covers others, too, stays with its text and
 * becomes smaller.
 */
export function removeLine(
  section: TableSection,
  line: 'row' | 'column',
  index: number,
): TableSection {
  const count = `${line}Count` as const;
  const left = place(section).flatMap((placed): PlacedCell | [] => {
    if (placed[line] > index) return { ...placed, [line]: placed[line] - 1 };
    if (placed[line] + placed[count] <= index) return placed;
    const smaller = placed[count] - 1;
    const cell = { ...placed.cell, [line === 'row' ? 'rowspan' : 'colspan']: write(smaller) };
    return smaller ? { ...placed, cell, [count]: smaller } : [];
  });
  const rows = line === 'row' ? section.filter((_, row) => row !== index) : section;
  return rows.map(
    (_, row): TableRow => ({
      cells: left
        .filter((placed) => placed.row === row)
        .sort((a, b) => a.column - b.column)
        .map(({ cell }) => cell),
    }),
  );
}
