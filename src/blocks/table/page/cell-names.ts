import { type SectionName, sectionNames } from '../saved-form';
import { getCellAttribute, type TableCellLocation, type TableState } from './table-state';

/** Where writing begins. */
export const firstCell: TableCellLocation = { sectionName: 'body', rowIndex: 0, columnIndex: 0 };

/** The name by which the editor's selection knows the text of a cell. */
export const nameCell = ({ sectionName, rowIndex, columnIndex }: TableCellLocation): string =>
  `${sectionName}.${rowIndex}.${columnIndex}`;

/** The cell with this name, as long as it is there. */
export function findCell(table: TableState, name = ''): TableCellLocation | undefined {
  const [sectionName, rowIndex, columnIndex] = name.split('.');
  if (!sectionNames.includes(sectionName as SectionName)) return undefined;
  const location = {
    sectionName: sectionName as SectionName,
    rowIndex: Number(rowIndex),
    columnIndex: Number(columnIndex),
  };
  return getCellAttribute(table, location, 'tag') && location;
}
