import { memo } from 'react';
import { _x, sprintf } from '@/platform';
import { Cell, type CellProps } from '../bottom-sheet/cell';
import { type ControlProps, getCellIds } from './cell-ids';
import { useSettled } from './settled';
import { isSwitchSpoken, Switch } from './switch';

export interface SwitchCellProps extends Omit<CellProps, 'value'> {
  readonly value: boolean;
  readonly onValueChange: (value: boolean) => void;
}

function describe({ label = '', help, value }: SwitchCellProps): string {
  const context = 'switch control';
  if (help) {
    const text = value ? _x('%1$s, %2$s. On', context) : _x('%1$s, %2$s. Off', context);
    return sprintf(text, label, help);
  }
  return sprintf(value ? _x('%s. On', context) : _x('%s. Off', context), label);
}

/** A row that is on or off: a press anywhere on it changes it. */
export function SwitchCell(props: SwitchCellProps) {
  const { value, onValueChange, ...cell } = props;
  const settled = useSettled();
  return (
    <Cell
      {...cell}
      accessibilityHint={_x('Double tap to toggle setting', 'switch control')}
      accessibilityLabel={describe(props)}
      accessibilityRole="none"
      accessible={!isSwitchSpoken}
      editable={false}
      onPress={() => onValueChange(!value)}
      value=""
    >
      <Switch
        accessibilityLabel={props.label}
        disabled={props.disabled}
        onValueChange={(next) => {
          onValueChange(next);
          settled();
        }}
        value={value}
      />
    </Cell>
  );
}

export interface ToggleControlProps
  extends ControlProps,
    Omit<SwitchCellProps, 'value' | 'onValueChange' | 'help' | 'onChange'> {
  readonly checked: boolean;
  readonly onChange: (checked: boolean) => void;
  readonly help?: string | ((checked: boolean) => string);
}

export const ToggleControl = memo(function ToggleControl(props: ToggleControlProps) {
  const { checked, onChange, help, instanceId, className, hideLabelFromVision, ...cell } = props;
  return (
    <SwitchCell
      {...getCellIds('toggle', props)}
      help={typeof help === 'function' ? help(checked) : help}
      onValueChange={onChange}
      value={checked}
      {...cell}
    />
  );
});
