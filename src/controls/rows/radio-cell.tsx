import { __ } from '@/platform';
import { Cell, type CellProps } from '../bottom-sheet/cell';

export interface RadioCellProps extends Omit<CellProps, 'isSelected' | 'value'> {
  readonly selected: boolean;
}

/** One of several options that stand below each other. */
export const RadioCell = ({ selected, ...cell }: RadioCellProps) => (
  <Cell
    {...cell}
    accessibilityHint={__('Double tap to select the option')}
    accessibilityRole="radio"
    isSelected={selected}
    leftAlign
  />
);
