/*
 * Checks the functions that change a table, with tables written as short texts. `section` turns
 * such a text into rows, the function under test gives a new state, and `show` writes that back as
 * text to compare. The first cases use plain cells in rows of uneven length; later ones use cells
 * that cover several rows or columns, where the place in a row and the column of the grid differ.
 */
import { expect, test } from 'vitest';
import type { SectionName, TableCell } from '../saved-form';
import { getGridColumn } from './spans';
import {
  createTable,
  deleteColumn,
  deleteRow,
  getCellAttribute,
  getFirstRow,
  insertColumn,
  insertRow,
  type TableCellSelection,
  type TableState,
  toggleSection,
  updateSelectedCell,
} from './table-state';

/**
 * "a b / c": two rows, the first of two cells; "-" is an empty cell, "<b" is aligned left, "c>2"
 * covers two columns and "d^2" two rows.
 */
const section = (text: string, tag: TableCell['tag'] = 'td') =>
  text.split(' / ').map((row) => ({
    cells: row
      .split(' ')
      .filter(Boolean)
      .map((word): TableCell => {
        // "a^2" gives the content "a" and the rowspan "2"; "-" gives a mark and empty content. A
        // colspan must stand before a rowspan, and each has one digit. A word that doesn't fit
        // gives null, and taking it apart throws.
        const [, mark, content, colspan, rowspan] = /^([-<]?)(\w*)(?:>(\d))?(?:\^(\d))?$/.exec(
          word,
        )!;
        return {
          content,
          tag,
          ...(mark === '<' && { align: 'left' }),
          ...(colspan && { colspan }),
          ...(rowspan && { rowspan }),
        };
      }),
  }));

/** Writes a table like the texts above; header cells stand in brackets. */
const show = (state: TableState) =>
  Object.entries(state)
    .map(([name, rows]) => {
      // Any alignment is shown as "<", whichever it is.
      const showCell = ({ content, tag, align, colspan, rowspan }: TableCell) => {
        const size = (colspan ? `>${colspan}` : '') + (rowspan ? `^${rowspan}` : '');
        const text = (align ? '<' : '') + (content || '-') + size;
        return tag === 'th' ? `[${text}]` : text;
      };
      // Goes through whatever keys the state has, so the expected text also tells which sections a
      // function returned. A caption among them would throw, as a string has no map.
      const texts = rows.map(({ cells }: { cells: TableCell[] }) => cells.map(showCell).join(' '));
      return `${name}: ${texts.join(' / ')}`;
    })
    .join('; ');

/**
 * The body rows have two and three cells, so that a column can exist in one row and not in
 * another. The header's second cell is aligned, and new body rows are expected to take that over.
 */
const table = { head: section('A <B', 'th'), body: section('1 2 / 3 4 5'), foot: [], caption: '!' };
const wide = { body: section('a b c d'), head: [] };
const at = (sectionName: SectionName, rowIndex: number) => ({ sectionName, rowIndex });
/**
 * Replaces just the content, so the tag and alignment of a marked cell must survive: "[<B]"
 * becomes "[<x]".
 */
const mark = (selection?: TableCellSelection) =>
  updateSelectedCell(table, selection, (cell) => ({ ...cell, content: 'x' }));

// Row 9 lies past the end, and the new row is expected last. Column 3 fits just the body row that
// is three cells wide, so the shorter rows get nothing. Without its only column a section has no
// rows left, not two empty ones.
test.each<[string, TableState, string]>([
  ['creates a table', createTable({ rowCount: 2, columnCount: 3 }), 'body: - - - / - - -'],
  ['creates no negative rows', createTable({ rowCount: -1, columnCount: 3 }), 'body: '],
  ['aligns a new row like the first', insertRow(table, at('body', 0)), 'body: - <- / 1 2 / 3 4 5'],
  ['adds a row at the end', insertRow(table, at('body', 9)), 'body: 1 2 / 3 4 5 / - <-'],
  ['deletes a row', deleteRow(table, at('body', 0)), 'body: 3 4 5'],
  [
    'inserts a column first',
    insertColumn(table, { columnIndex: 0 }),
    'head: [-] [A] [<B]; body: - 1 2 / - 3 4 5; foot: ',
  ],
  [
    'inserts a column where the rows are long enough',
    insertColumn(table, { columnIndex: 3 }),
    'head: [A] [<B]; body: 1 2 / 3 4 5 -; foot: ',
  ],
  [
    'deletes a column',
    deleteColumn(table, { columnIndex: 2 }),
    'head: [A] [<B]; body: 1 2 / 3 4; foot: ',
  ],
  [
    'deletes the only column',
    deleteColumn({ body: section('1 / 2') }, { columnIndex: 0 }),
    'body: ',
  ],
  ['adds a header as wide as the body', toggleSection(wide, 'head'), 'head: [-] [-] [-] [-]'],
  ['adds a footer without a body', toggleSection({ body: [], foot: [] }, 'foot'), 'foot: -'],
  ['takes the header away', toggleSection(table, 'head'), 'head: '],
  [
    'changes a column',
    mark({ type: 'column', columnIndex: 1 }),
    'head: [A] [<x]; body: 1 x / 3 x 5; foot: ',
  ],
  [
    'changes a cell',
    mark({ type: 'cell', ...at('body', 1), columnIndex: 1 }),
    'head: [A] [<B]; body: 1 2 / 3 x 5; foot: ',
  ],
])('%s', (_, state, expected) => {
  expect(show(state)).toBe(expected);
});

/**
 * On the grid, A covers columns 0 and 1, which puts B in column 2. The cell a covers rows 0 and 1
 * of column 0, so d, the first cell of its row, stands in column 1.
 */
const merged = { head: section('A>2 B', 'th'), body: section('a^2 b c / d e / f g h') };

// Without row 0, a shrinks from two rows to one and moves to the front of the row with d and e.
// Without column 0, A shrinks but a goes, being one column wide.
test.each<[string, TableState, string]>([
  [
    'its first column',
    deleteColumn(merged, { columnIndex: 0 }),
    'head: [A] [B]; body: b c / d e / g h',
  ],
  [
    'a column below it',
    deleteColumn(merged, { columnIndex: 1 }),
    'head: [A] [B]; body: a^2 c / e / f h',
  ],
  [
    'a column beside it',
    deleteColumn(merged, { columnIndex: 2 }),
    'head: [A>2]; body: a^2 b / d / f g',
  ],
  ['its first row', deleteRow(merged, at('body', 0)), 'body: a d e / f g h'],
  ['its last row', deleteRow(merged, at('body', 1)), 'body: a b c / f g h'],
])('a cell that covers others keeps its text without %s', (_, state, expected) => {
  expect(show(state)).toBe(expected);
});

// A row at 1 falls inside a, which grows to three rows, so just two cells are added. At 2 it lies
// below a and gets all three. In the last case A stays as it is, because it begins in column 0 and
// not in column 1.
test.each<[string, TableState, string]>([
  ['a row in it', insertRow(merged, at('body', 1)), 'body: a^3 b c / - - / d e / f g h'],
  ['a row below it', insertRow(merged, at('body', 2)), 'body: a^2 b c / d e / - - - / f g h'],
  [
    'a column in it',
    insertColumn(merged, { columnIndex: 1 }),
    'head: [A>3] [B]; body: a^2 - b c / - d e / f - g h',
  ],
  [
    'a column beside it',
    insertColumn(merged, { columnIndex: 2 }),
    'head: [A>2] [-] [B]; body: a^2 b - c / d - e / f g - h',
  ],
  [
    'another alignment beside it',
    updateSelectedCell(merged, { type: 'column', columnIndex: 1 }, (cell) => ({
      ...cell,
      align: 'left',
    })),
    'head: [A>2] [B]; body: a^2 <b c / <d e / f <g h',
  ],
])('the columns stay below each other with %s', (_, state, expected) => {
  expect(show(state)).toBe(expected);
});

// B is the second cell of its row but stands in column 2, because A is two wide.
test('finds the column that a person sees', () => {
  const columnOf = (name: 'head' | 'body', row: number, cell: number) =>
    getGridColumn(merged[name], row, cell);
  expect([columnOf('head', 0, 1), columnOf('body', 1, 0), columnOf('body', 2, 2)]).toEqual([
    2, 1, 2,
  ]);
});

// toBe compares identity, so a copy with equal content would fail. A row without cells doesn't
// count as a first row, which leaves insertRow no width to go by.
test('gives back the same state where nothing changes', () => {
  const empty = { head: [{ cells: [] }], body: [], foot: [] };
  expect(mark()).toBe(table);
  expect(insertRow(empty, at('body', 0))).toBe(empty);
  expect(insertRow(table, { ...at('body', 0), columnCount: 0 })).toBe(table);
  expect(getFirstRow(empty)).toBeUndefined();
});

// The foot has no rows, so asking for a cell there must give undefined and not throw.
test('reads the attributes of a cell', () => {
  const cell = { ...at('head', 0), columnIndex: 1 };
  expect(getCellAttribute(table, cell, 'align')).toBe('left');
  expect(getCellAttribute(table, { ...cell, sectionName: 'foot' }, 'align')).toBeUndefined();
});
