import { groupBy, sortBy } from 'es-toolkit';
import type { TableCell, TableSection } from '../saved-form';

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
      while (freeFrom[column] > row) column++;
      const rowCount = readSpan(cell.rowspan, section.length - row);
      const columnCount = readSpan(cell.colspan, mostColumns);
      placed.push({ cell, row, column, rowCount, columnCount });
      for (const end = column + columnCount; column < end; column++)
        freeFrom[column] = row + rowCount;
    }
  }
  return placed;
}

type Line = 'row' | 'column';

const covers = (placed: PlacedCell, line: Line, index: number): boolean =>
  placed[line] <= index && index < placed[line] + placed[`${line}Count`];

/** Changes how far a cell reaches. */
function resize(placed: PlacedCell, line: Line, difference: number): PlacedCell {
  const count = placed[`${line}Count`] + difference;
  const span = count > 1 ? String(count) : undefined;
  const cell = { ...placed.cell, [line === 'row' ? 'rowspan' : 'colspan']: span };
  return { ...placed, cell, [`${line}Count`]: count };
}

function toSection(rowCount: number, cells: readonly PlacedCell[]): TableSection {
  const rows = groupBy(cells, ({ row }) => row);
  return Array.from({ length: rowCount }, (_, row) => ({
    cells: sortBy(rows[row] ?? [], ['column']).map(({ cell }) => cell),
  }));
}

const getWidth = (placed: readonly PlacedCell[], row: number): number =>
  Math.max(
    0,
    ...placed
      .filter((cell) => covers(cell, 'row', row))
      .map(({ column, columnCount }) => column + columnCount),
  );

/** As many columns as the cells on a row reach over. */
export const getRowWidth = (section: TableSection, row: number): number =>
  getWidth(place(section), row);

const placeRow = (section: TableSection, row: number) =>
  place(section).filter((placed) => placed.row === row);

/** The column of the grid in which a cell begins. */
export const getGridColumn = (section: TableSection, row: number, cellIndex: number): number =>
  placeRow(section, row)[cellIndex]?.column ?? cellIndex;

/** The place in its row of the cell that stands in a column of the grid. */
export const getCellIndex = (section: TableSection, row: number, column: number): number =>
  placeRow(section, row).findLastIndex((placed) => placed.column <= column);

/** Changes the cells that begin in a column of the grid. */
export function mapColumn(
  section: TableSection,
  column: number,
  change: (cell: TableCell) => TableCell,
): TableSection {
  const cells = place(section).map((placed) =>
    placed.column === column ? { ...placed, cell: change(placed.cell) } : placed,
  );
  return toSection(section.length, cells);
}

/**
 * Takes one row or column out of the grid. A cell that covers others, too, stays with its text and
 * becomes smaller.
 */
export function removeLine(section: TableSection, line: Line, index: number): TableSection {
  const cells = place(section).flatMap((placed): PlacedCell | [] => {
    if (placed[line] > index) return { ...placed, [line]: placed[line] - 1 };
    if (!covers(placed, line, index)) return placed;
    return placed[`${line}Count`] > 1 ? resize(placed, line, -1) : [];
  });
  return toSection(section.length - Number(line === 'row' && index < section.length), cells);
}

/** Makes room for one more row or column. A cell that reaches over its place becomes larger. */
const makeRoom = (placed: readonly PlacedCell[], line: Line, index: number) =>
  placed.map((cell) => {
    if (cell[line] >= index) return { ...cell, [line]: cell[line] + 1 };
    return covers(cell, line, index) ? resize(cell, line, 1) : cell;
  });

/** Puts cells between two rows of the grid, where no other cell covers their columns. */
export function addRow(
  section: TableSection,
  row: number,
  cells: readonly TableCell[],
): TableSection {
  const others = makeRoom(place(section), 'row', row);
  const isFree = (column: number) =>
    !others.some((cell) => covers(cell, 'row', row) && covers(cell, 'column', column));
  const added = cells
    .map((cell, column) => ({ cell, row, column, rowCount: 1, columnCount: 1 }))
    .filter(({ column }) => isFree(column));
  return toSection(section.length + 1, [...others, ...added]);
}

/** Puts a cell into each row that reaches as far, unless another cell covers its place. */
export function addColumn(section: TableSection, column: number, cell: TableCell): TableSection {
  const placed = place(section);
  const others = makeRoom(placed, 'column', column);
  const added = section
    .map((_, row) => ({ cell, row, column, rowCount: 1, columnCount: 1 }))
    .filter(({ row }) => {
      const width = getWidth(placed, row);
      const isCovered = others.some(
        (other) => covers(other, 'row', row) && covers(other, 'column', column),
      );
      return width > 0 && width >= column && !isCovered;
    });
  return toSection(section.length, [...others, ...added]);
}
