/*
 * Offers the controls that change a table: the toolbar for the row and column of the current cell,
 * and the settings for the table as a whole. Neither changes the attributes itself. Each hands
 * `onChange` a function from the table to its changed attributes, while `onMove` places the caret.
 * What to change is worked out from the attributes at hand, but the change is applied to whichever
 * table `onChange` passes in.
 */
import { AlignmentControl, BlockControls } from '@/canvas';
import { DropdownMenu } from '@/controls';
import { glyphs } from '@/icons';
import { BlockSettings } from '@/page';
import { PanelBody, ToggleControl } from '@/page/controls';
import { __ } from '@/platform';
import type { TableAttributes, TableCell } from '../saved-form';
import { firstCell } from './cell-names';
import { getCellIndex, getGridColumn, getRowWidth } from './spans';
import {
  deleteColumn,
  deleteRow,
  getCellAttribute,
  getFirstRow,
  insertColumn,
  insertRow,
  type TableCellLocation,
  type TableState,
  toggleSection,
  updateSelectedCell,
} from './table-state';

export interface TableToolsProps {
  readonly attributes: TableAttributes;
  /** Where somebody writes. */
  readonly cell?: TableCellLocation;
  /** Makes a change of the table a step of undo. */
  readonly onChange: (update: (table: TableState) => TableState) => void;
  /** Gets the cell in which writing goes on, or none. */
  readonly onMove: (cell?: TableCellLocation) => void;
}

/**
 * A function, so that the titles are translated when the toolbar renders and not once when the
 * module loads.
 */
const getAlignments = () => [
  { align: 'left', title: __('Align column left'), icon: glyphs.alignLeft },
  { align: 'center', title: __('Align column center'), icon: glyphs.alignCenter },
  { align: 'right', title: __('Align column right'), icon: glyphs.alignRight },
];

/** The column that a person sees the cell in. */
const getColumn = (
  attributes: TableAttributes,
  { sectionName, rowIndex, columnIndex }: TableCellLocation,
): number => getGridColumn(attributes[sectionName], rowIndex, columnIndex);

/** What can be done to the row and the column of a cell. */
function getMenu({ attributes, onChange, onMove }: TableToolsProps, cell: TableCellLocation) {
  const { sectionName, rowIndex } = cell;
  const addRow = (index: number) => () => {
    // The new row is as wide as the row of the cell, with each `colspan` counted: cells that cover
    // 2 and 1 columns give 3 new cells.
    const columnCount = getRowWidth(attributes[sectionName], rowIndex);
    onChange((table) => insertRow(table, { sectionName, rowIndex: index, columnCount }));
    onMove({ sectionName, rowIndex: index, columnIndex: 0 });
  };
  // Columns are inserted and deleted by their place on the grid, which is further right than
  // `columnIndex` when an earlier cell covers several columns.
  const column = getColumn(attributes, cell);
  // A missing span counts as 1. A cell in column 1 with a `colspan` of 2 gets a new column before
  // it at 1 and after it at 3, so the cell isn't split.
  const width = Number(getCellAttribute(attributes, cell, 'colspan')) || 1;
  const addColumn = (index: number) => () => {
    const widen = (table: TableState) => insertColumn(table, { columnIndex: index });
    onChange(widen);
    // `attributes` are still those from before the change, so the same change is made on them once
    // more to learn which cell of the section's first row lies in the new column. The caret goes
    // there.
    const firstRow = widen(attributes)[sectionName]!;
    onMove({ sectionName, rowIndex: 0, columnIndex: getCellIndex(firstRow, 0, index) });
  };
  const removeRow = () => {
    // The caret leaves the cell first, while the cell still exists; afterwards its place could
    // belong to another cell or to none.
    onMove();
    onChange((table) => deleteRow(table, cell));
  };
  const removeColumn = () => {
    onMove();
    // Takes out one column, the first that the cell covers. A cell with a `colspan` of 2 stays and
    // becomes one column wide.
    onChange((table) => deleteColumn(table, { columnIndex: column }));
  };
  return [
    { title: __('Insert row before'), icon: glyphs.tableRowBefore, onClick: addRow(rowIndex) },
    { title: __('Insert row after'), icon: glyphs.tableRowAfter, onClick: addRow(rowIndex + 1) },
    { title: __('Delete row'), icon: glyphs.tableRowDelete, onClick: removeRow },
    {
      title: __('Insert column before'),
      icon: glyphs.tableColumnBefore,
      onClick: addColumn(column),
    },
    {
      title: __('Insert column after'),
      icon: glyphs.tableColumnAfter,
      onClick: addColumn(column + width),
    },
    { title: __('Delete column'), icon: glyphs.tableColumnDelete, onClick: removeColumn },
  ];
}

/** In the toolbar: what concerns the row and the column in which somebody writes. */
export function TableToolbar(props: TableToolsProps) {
  const { attributes, cell, onChange } = props;
  // Aligns the cells of the whole column, not just the current one. An undefined `align` clears
  // the alignment, and without a cell the table stays as it is.
  const align = (align?: string) =>
    onChange((table) =>
      updateSelectedCell(
        table,
        cell && { type: 'column', columnIndex: getColumn(attributes, cell) },
        (other) => ({
          ...other,
          align: align as TableCell['align'],
        }),
      ),
    );
  // The menu needs a cell to be built at all, so `firstCell` stands in when nobody writes in one.
  // Its toggle is disabled then, which keeps those entries out of reach.
  return (
    <>
      <BlockControls group="block">
        <AlignmentControl
          alignmentControls={getAlignments()}
          label={__('Change column alignment')}
          onChange={align}
          value={cell && getCellAttribute(attributes, cell, 'align')}
        />
      </BlockControls>
      <BlockControls group="other">
        <DropdownMenu
          controls={getMenu(props, cell ?? firstCell)}
          icon={glyphs.table}
          label={__('Edit table')}
          toggleProps={{ disabled: !cell }}
        />
      </BlockControls>
    </>
  );
}

/** Settings of the whole table. */
export function TableSettings({
  attributes,
  onChange,
}: Pick<TableToolsProps, 'attributes' | 'onChange'>) {
  const sections = [
    ['head', __('Header section')],
    ['foot', __('Footer section')],
  ] as const;
  // The function for the fixed layout returns that attribute alone, so `onChange` has to merge it.
  // The switches for header and footer appear only once the table has cells; before that there is
  // just the placeholder.
  return (
    <BlockSettings>
      <PanelBody className="blocks-table-settings" title={__('Settings')}>
        <ToggleControl
          checked={attributes.hasFixedLayout}
          label={__('Fixed width table cells')}
          onChange={(hasFixedLayout) => onChange(() => ({ hasFixedLayout }))}
        />
        {getFirstRow(attributes) &&
          sections.map(([name, label]) => (
            <ToggleControl
              key={name}
              checked={attributes[name].length > 0}
              label={label}
              onChange={() => onChange((table) => toggleSection(table, name))}
            />
          ))}
      </PanelBody>
    </BlockSettings>
  );
}
