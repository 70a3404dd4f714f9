import { useState } from 'react';
import { CSS_UNITS, type CSSUnit, useSettled } from '@/controls';
import { __ } from '@/platform';
import { BaseControl, type LabelProps, useLabelledId } from './base-control';
import { changeUnit, showLength, writeLength } from './lengths';
import { NumberInput } from './number-input';
import type { Bounds } from './numbers';
import { useTypedText } from './typed-text';

export interface UnitControlProps extends LabelProps, Bounds {
  /** A length, or a unit without a number. */
  readonly value?: string | number;
  /** Gets the new length, and nothing when the number is taken away. */
  readonly onChange: (value?: string) => void;
  /** Called after `onChange`, so what it stores in place of the length stays. */
  readonly onUnitChange?: (unit: string) => void;
  readonly units?: readonly CSSUnit[];
  /** The smallest change by keys; that of the unit when absent. */
  readonly step?: number;
  readonly placeholder?: string;
  /** How wide the number is, in CSS; it takes what room there is when absent. */
  readonly inputWidth?: string;
  /** Leaves the unit out, for several lengths at once. */
  readonly disableUnits?: boolean;
}

/** A length in one of several units. */
export function UnitControl(props: UnitControlProps) {
  const { value, onChange, onUnitChange, units = CSS_UNITS, min, max, step, inputWidth } = props;
  const settled = useSettled();
  const field = useLabelledId(props);
  const [chosen, setChosen] = useState<string>();
  const length = showLength(value, units, chosen);
  const text = useTypedText(length.number, (typed) =>
    onChange(writeLength(typed, length.unit, { min, max })),
  );
  const current = length.units.find((unit) => unit.value === length.unit);
  const isOther = Boolean(value) && !length.number && value !== length.unit;

  function chooseUnit(name: string) {
    setChosen(name);
    const changed = changeUnit(length, length.units.find((unit) => unit.value === name)!);
    if (changed) onChange(changed);
    onUnitChange?.(name);
    settled();
  }

  return (
    <BaseControl {...props} id={field.id}>
      <span className="page-number">
        <NumberInput
          {...field}
          {...text}
          max={max}
          min={min}
          placeholder={props.placeholder ?? (isOther ? String(value) : undefined)}
          step={step ?? current?.step ?? 'any'}
          style={inputWidth ? { flex: 'none', width: inputWidth } : undefined}
        />
        {!props.disableUnits &&
          (length.units.length > 1 ? (
            <select
              aria-label={__('Unit')}
              className="page-input page-unit"
              onChange={({ target }) => chooseUnit(target.value)}
              value={length.unit}
            >
              {length.units.map((unit) => (
                <option key={unit.value} aria-label={unit.a11yLabel} value={unit.value}>
                  {unit.value}
                </option>
              ))}
            </select>
          ) : (
            <span className="page-input page-unit">{length.unit}</span>
          ))}
      </span>
    </BaseControl>
  );
}
