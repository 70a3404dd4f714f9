/*
 * Computes changes to the rows, columns and cells of a table as functions that take the state and
 * leave it unaltered. A result can hold just the sections that were worked on, without the caption
 * or other attributes, so a caller has to merge it into the attributes and not replace them with
 * it. Whatever depends on cells that cover several rows or columns is left to the functions of
 * `spans`.
 */
import type { Attributes } from '@/content';
import {
  type SectionName,
  sectionNames,
  type TableCell,
  type TableRow,
  type TableSection,
} from '../saved-form';
import { addColumn, addRow, getCellIndex, getRowWidth, mapColumn, removeLine } from './spans';

/** The attributes that make up the table. */
export type TableState = Readonly<Partial<Record<SectionName, TableSection>>> & Attributes;

/**
 * The place of a cell. Indexes count from 0. `columnIndex` is its place in the row, whatever the cells
 * before it cover. What concerns whole columns goes by those that a person sees: see `getGridColumn`.
 */
export interface TableCellLocation {
  readonly sectionName: SectionName;
  readonly rowIndex: number;
  readonly columnIndex: number;
}

/**
 * The two indexes differ: for a cell it is the place in its row, while for a column `TableToolbar`
 * passes the column of the grid.
 */
export type TableCellSelection =
  | ({ readonly type: 'cell' } & TableCellLocation)
  | { readonly type: 'column'; readonly columnIndex: number };

const repeat = <Item>(count: number, make: (index: number) => Item): Item[] =>
  Array.from({ length: count }, (_, index) => make(index));

/**
 * Cells of the head are `th`, those of the body and the foot `td`.
 */
const newCell = (sectionName: SectionName): TableCell => ({
  content: '',
  tag: sectionName === 'head' ? 'th' : 'td',
});

export const isEmptyRow = (row: TableRow): boolean => !row.cells?.length;
/**
 * Rows without cells count as nothing, so both `[]` and `[{ cells: [] }]` are empty.
 */
export const isEmptyTableSection = (section: TableSection | undefined): boolean =>
  !section || section.every(isEmptyRow);

/** Changes each section of the table. */
const mapSections = (
  state: TableState,
  change: (section: TableSection, name: SectionName) => TableSection,
): TableState =>
  Object.fromEntries(
    Object.keys(state)
      .filter((key): key is SectionName => sectionNames.includes(key as SectionName))
      .map((name) => [name, change(state[name]!, name)]),
  );

/**
 * Fills only the body: 2 rows and 3 columns give two rows of three `td` cells, each cell an object
 * of its own.
 */
export const createTable = ({
  rowCount,
  columnCount,
}: {
  readonly rowCount: number;
  readonly columnCount: number;
}): TableState => ({
  body: repeat(rowCount, () => ({ cells: repeat(columnCount, () => newCell('body')) })),
});

/**
 * Looks through head, body and foot in that order. Undefined means that the table has no cells,
 * for which `TableEdit` shows the placeholder.
 */
export function getFirstRow(state: TableState): TableRow | undefined {
  const name = sectionNames.find((candidate) => !isEmptyTableSection(state[candidate]));
  return name && state[name]![0];
}

export const getCellAttribute = <Name extends keyof TableCell>(
  state: TableState,
  { sectionName, rowIndex, columnIndex }: TableCellLocation,
  name: Name,
): TableCell[Name] | undefined => state[sectionName]?.[rowIndex]?.cells?.[columnIndex]?.[name];

export function isCellSelected(
  location: TableCellLocation | undefined,
  selection: TableCellSelection | undefined,
): boolean {
  // The column has to match in both kinds of selection; the section and the row matter only for a
  // single cell.
  if (!location || !selection || location.columnIndex !== selection.columnIndex) return false;
  if (selection.type === 'column') return true;
  return (
    selection.type === 'cell' &&
    location.sectionName === selection.sectionName &&
    location.rowIndex === selection.rowIndex
  );
}

export function updateSelectedCell(
  state: TableState,
  selection: TableCellSelection | undefined,
  update: (cell: TableCell) => TableCell,
): TableState {
  // Without a selection the same state comes back, so callers may pass the result of a search that
  // found nothing.
  if (!selection) return state;
  const { columnIndex } = selection;
  return mapSections(state, (section, sectionName) => {
    if (selection.type === 'column') return mapColumn(section, columnIndex, update);
    return section.map((row, rowIndex) => {
      const cell = row.cells?.[columnIndex];
      // The check for a cell comes first because `with` throws for an index past the end of a
      // shorter row. Rows that don't match stay the same objects.
      return cell && isCellSelected({ sectionName, rowIndex, columnIndex }, selection)
        ? { cells: row.cells!.with(columnIndex, update(cell)) }
        : row;
    });
  });
}

/** Inserts a row, in which the columns keep their alignment. */
export function insertRow(
  state: TableState,
  {
    sectionName,
    rowIndex,
    columnCount,
  }: {
    readonly sectionName: SectionName;
    readonly rowIndex: number;
    /**
     * The width of the new row in columns; by default that of the first row of the table.
     */
    readonly columnCount?: number;
  },
): TableState {
  const first = [getFirstRow(state) ?? {}];
  const count = columnCount ?? getRowWidth(first, 0);
  // A table without cells has no width to copy, so without a `columnCount` nothing is inserted.
  if (!count) return state;
  const cells = repeat(count, (column): TableCell => {
    // Goes from the column to the cell of the first row that belongs to it, as the two numbers
    // part once a cell has a `colspan`.
    const align = first[0].cells?.[getCellIndex(first, 0, column)]?.align;
    return { ...newCell(sectionName), ...(align && { align }) };
  });
  const section = state[sectionName]!;
  // An index past the end appends: 9 in a section of three rows becomes 3.
  return { [sectionName]: addRow(section, Math.min(rowIndex, section.length), cells) };
}

/**
 * A cell that reaches over the row from above stays and loses one from its `rowspan`: 3 becomes 2.
 */
export const deleteRow = (
  state: TableState,
  { sectionName, rowIndex }: Pick<TableCellLocation, 'sectionName' | 'rowIndex'>,
): TableState => ({ [sectionName]: removeLine(state[sectionName]!, 'row', rowIndex) });

export const insertColumn = (
  state: TableState,
  { columnIndex }: Pick<TableCellLocation, 'columnIndex'>,
): TableState =>
  mapSections(state, (section, sectionName) =>
    addColumn(section, columnIndex, newCell(sectionName)),
  );

/**
 * Rows left without cells go too. Taking the only column from a section of two rows therefore
 * gives `[]`, not two empty rows.
 */
export const deleteColumn = (
  state: TableState,
  { columnIndex }: Pick<TableCellLocation, 'columnIndex'>,
): TableState =>
  mapSections(state, (section) =>
    isEmptyTableSection(section)
      ? section
      : removeLine(section, 'column', columnIndex).filter((row) => !isEmptyRow(row)),
  );

/** Adds a section with one row, as wide as the body, or removes the whole section. */
export function toggleSection(state: TableState, sectionName: SectionName): TableState {
  if (!isEmptyTableSection(state[sectionName])) return { [sectionName]: [] };
  // Measured in columns, not cells: a first row with one cell of `colspan` 2 and a plain one gives
  // 3. Without body rows the new row gets one cell.
  const columnCount = state.body?.length ? getRowWidth(state.body, 0) : 1;
  return insertRow(state, { sectionName, rowIndex: 0, columnCount });
}
