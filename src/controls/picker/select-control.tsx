import { useRef } from 'react';
import { Cell, type CellProps } from '../bottom-sheet/cell';
import { type ControlProps, getCellIds } from '../rows/cell-ids';
import type { PickerOption } from './entry';
import { Picker, type PickerInstance } from './picker';

export interface PickerCellProps<Value>
  extends Omit<CellProps, 'value' | 'onChangeValue' | 'onChange'> {
  readonly value?: Value;
  readonly options: readonly PickerOption<Value>[];
  readonly onChangeValue: (value: Value) => void;
  readonly hideCancelButton?: boolean;
  /** What the row says in place of the chosen option's label. */
  readonly summary?: string;
}

/** A row that opens a list of options. */
export function PickerCell<Value extends string | number>(props: PickerCellProps<Value>) {
  const { value, options, onChangeValue, hideCancelButton, summary, ...cell } = props;
  const picker = useRef<PickerInstance>(null);
  // Posts hold values that nobody offers any more: they are shown as they are.
  const present = summary ?? options.find((option) => option.value === value)?.label ?? value ?? '';
  return (
    <>
      <Cell
        {...cell}
        editable={false}
        onPress={() => picker.current?.presentPicker()}
        value={present}
      />
      <Picker
        ref={picker}
        hideCancelButton={hideCancelButton}
        leftAlign
        onChange={onChangeValue}
        options={options}
        title={cell.label}
      />
    </>
  );
}

export interface SelectControlProps<Value>
  extends ControlProps,
    Omit<PickerCellProps<Value>, 'onChangeValue' | 'options'> {
  readonly options?: readonly PickerOption<Value>[];
  readonly onChange: (value: Value) => void;
}

/** A row among a block's settings that opens the choice of an option. */
export function SelectControl<Value extends string | number>(props: SelectControlProps<Value>) {
  const { onChange, instanceId, className, hideLabelFromVision, options = [], ...cell } = props;
  return (
    <PickerCell
      {...getCellIds('select', props)}
      {...cell}
      onChangeValue={onChange}
      options={options}
    />
  );
}
