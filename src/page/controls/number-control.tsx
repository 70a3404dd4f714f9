/*
 * Keeps a typed field and two step buttons on one number that the caller owns. Typing and stepping
 * both hold the result within the bounds before it goes to onChange.
 */
import { glyphs } from '@/icons';
import { __ } from '@/platform';
import { BaseControl, type LabelProps, useLabelledId } from './base-control';
import { Button } from './button';
import { NumberInput } from './number-input';
import { type Bounds, keepWithin, takeStep } from './numbers';
import { useTypedText } from './typed-text';

export interface NumberControlProps extends LabelProps, Bounds {
  readonly value?: string | number;
  /** Gets nothing when the number is taken away. */
  readonly onChange: (value?: number) => void;
  readonly step?: number;
  /** Where the buttons begin while there is no number. */
  readonly initialPosition?: number;
}

/** A number, typed or reached by its two buttons. */
export function NumberControl(props: NumberControlProps) {
  // The default of initialPosition reads min, which therefore has to be taken out before it.
  const { value, onChange, min, max, step = 1, initialPosition = min ?? 0 } = props;
  const field = useLabelledId(props);
  // Read without bounds, so a value from outside the range is shown as it is. "12px" counts as 12.
  const number = keepWithin(value ?? '', {});
  const text = useTypedText(number === undefined ? '' : String(number), (typed) =>
    onChange(keepWithin(typed, { min, max })),
  );
  // Without a number, either button leads to initialPosition itself and takes no step. Otherwise
  // the step stops at a bound: from 9 by 2 with a max of 10 gives 10.
  const change = (by: number) => () =>
    onChange(number === undefined ? initialPosition : takeStep(number, by, { min, max }));
  return (
    <BaseControl {...props} id={field.id}>
      <span className="page-number">
        <NumberInput {...field} {...text} max={max} min={min} step={step} />
        <Button
          className="page-input"
          disabled={number !== undefined && min !== undefined && number <= min}
          icon={glyphs.reset}
          label={__('Decrement')}
          onClick={change(-step)}
        />
        <Button
          className="page-input"
          disabled={number !== undefined && max !== undefined && number >= max}
          icon={glyphs.plus}
          label={__('Increment')}
          onClick={change(step)}
        />
      </span>
    </BaseControl>
  );
}
