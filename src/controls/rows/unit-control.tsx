import { memo, useRef } from 'react';
import { Text, View } from 'react-native';
import { __, sprintf } from '@/platform';
import { createStyles, isIOS, Touchable } from '@/platform/device';
import { Picker, type PickerInstance } from '../picker/picker';
import { CSS_UNITS, type CSSUnit, getAccessibleLabelForUnit, hasUnits } from './css-units';
import { RangeCell, type RangeCellProps } from './range-cell';
import { StepperCell, type StepperCellProps } from './stepper-cell';

export interface UnitControlProps
  extends Omit<RangeCellProps, 'children' | 'openUnitPicker'>,
    Pick<StepperCellProps, 'onClear'> {
  readonly unit?: string;
  /** False for a plain number. */
  readonly units?: readonly CSSUnit[] | false;
  readonly onUnitChange?: (unit: string) => void;
  readonly min?: number;
  readonly max?: number;
  /** What is shown while there is no value. */
  readonly initialPosition?: number;

  // For plug-ins alone.
  readonly currentInput?: number | null;
}

/** How many decimals a step has. */
const countDecimals = (step: number) => String(step).split('.')[1]?.length ?? 0;

/** A length: its number and, where there is a choice, its unit. */
export const UnitControl = memo(function UnitControl(props: UnitControlProps) {
  const { unit, units = CSS_UNITS, onUnitChange, min, max, ...given } = props;
  const { initialPosition, currentInput, ...row } = given;
  const picker = useRef<PickerInstance>(null);
  const styles = useStyles();

  const offered = hasUnits(units) ? units : [];
  const canChoose = offered.length > 1 && Boolean(onUnitChange) && !props.disabled;
  const openUnitPicker = canChoose ? () => picker.current?.presentPicker() : undefined;
  const step = props.step || offered.find(({ value }) => value === unit)?.step || 1;
  const input = currentInput === null ? props.value : currentInput;
  const numeric = {
    defaultValue: Number.isFinite(Number(input ?? Number.NaN)) ? Number(input) : initialPosition,
    step,
    decimalNum: countDecimals(step),
    openUnitPicker,
    unitLabel: getAccessibleLabelForUnit(unit),
    ...row,
  };

  const unitText = <Text style={styles.unit}>{unit}</Text>;
  const unitMenu = units !== false && Boolean(unit) && (
    <View style={styles.menu}>
      {canChoose ? (
        <Touchable
          accessibilityHint={
            isIOS()
              ? __('Double tap to open Action Sheet with available options')
              : __('Double tap to open Bottom Sheet with available options')
          }
          accessibilityLabel={sprintf(__('Current unit is %s'), unit)}
          accessibilityRole="button"
          hitSlop={{ top: 14, bottom: 14, left: 8, right: 8 }}
          onPress={openUnitPicker}
        >
          {unitText}
        </Touchable>
      ) : (
        unitText
      )}
      {canChoose && (
        <Picker
          ref={picker}
          hideCancelButton
          leftAlign
          onChange={onUnitChange!}
          options={offered}
        />
      )}
    </View>
  );
  return unit === '%' ? (
    <RangeCell {...numeric} maximumValue={max} minimumValue={min}>
      {unitMenu}
    </RangeCell>
  ) : (
    <StepperCell {...numeric} max={max} min={min} shouldDisplayTextInput>
      {unitMenu}
    </StepperCell>
  );
});

const useStyles = createStyles((colors) => ({
  menu: { justifyContent: 'center' },
  unit: { paddingHorizontal: 8, fontSize: 16, textAlign: 'right', color: colors.accent },
}));
