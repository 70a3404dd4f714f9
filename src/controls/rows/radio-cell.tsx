import { __ } from '@/platform';
import { Cell, type CellProps } from '../bottom-sheet/cell';
import type { PickerOption } from '../picker/entry';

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

export interface RadioControlProps<Value>
  extends Omit<RadioCellProps, 'selected' | 'label' | 'onPress' | 'onChange'> {
  readonly options?: readonly PickerOption<Value>[];
  readonly selected?: Value;
  /** Gets the chosen value, also the one that was chosen already. */
  readonly onChange: (value: Value) => void;
}

/** All of them, of which one is chosen. */
export const RadioControl = <Value extends string | number>(props: RadioControlProps<Value>) => {
  const { options = [], selected, onChange, ...cell } = props;
  return options.map(({ label, icon, disabled, value }) => (
    <RadioCell
      icon={icon}
      {...cell}
      disabled={disabled || cell.disabled}
      key={value}
      label={label}
      onPress={() => onChange(value)}
      selected={value === selected}
    />
  ));
};
