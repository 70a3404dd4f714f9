import type { ComponentProps } from 'react';
import { useSettled } from '@/controls';
import { BaseControl, type LabelProps, useLabelledId } from './base-control';

export interface RangeControlProps
  extends LabelProps,
    Omit<ComponentProps<'input'>, keyof LabelProps | 'value' | 'onChange' | 'type'> {
  readonly value?: number;
  readonly onChange: (value: number) => void;
  /** Where the handle stands while there is no value. */
  readonly initialPosition?: number;
  /** What the value is called, where it isn't called by its number. */
  readonly valueText?: string;
}

/** A number chosen by a slider. */
export function RangeControl(props: RangeControlProps) {
  const { label, hideLabelFromVision, help, className, ...rest } = props;
  const { value, onChange, initialPosition, valueText, ...input } = rest;
  const settled = useSettled();
  const field = useLabelledId(props);
  return (
    <BaseControl {...{ label, hideLabelFromVision, help, className }} id={field.id}>
      <input
        aria-valuetext={valueText}
        onBlur={settled}
        onPointerUp={settled}
        title={valueText}
        {...input}
        {...field}
        className="page-range"
        onChange={({ target }) => onChange(target.valueAsNumber)}
        type="range"
        value={Number.isFinite(value) ? value : (initialPosition ?? input.min ?? 0)}
      />
    </BaseControl>
  );
}
