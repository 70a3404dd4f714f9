import { type ComponentProps, type SyntheticEvent, useRef, useState } from 'react';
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
  /** The handle jumps to a finger at once, which may only be about to scroll the page. */
  const mayScroll = useRef(false);
  const [touched, setTouched] = useState<number>();
  const hasValue = Number.isFinite(value);

  function change(next: number) {
    setTouched(mayScroll.current ? next : undefined);
    if (!mayScroll.current) onChange(next);
    mayScroll.current = false;
  }
  /** Without a value, the handle can't be moved to where it stands. */
  function letGo({ currentTarget }: SyntheticEvent<HTMLInputElement>) {
    mayScroll.current = false;
    if (touched !== undefined || !hasValue) change(currentTarget.valueAsNumber);
  }

  return (
    <BaseControl {...{ label, hideLabelFromVision, help, className }} id={field.id}>
      <input
        aria-valuetext={valueText}
        onBlur={settled}
        onKeyUp={(event) => /^(Arrow|Page|Home|End)/.test(event.key) && letGo(event)}
        onPointerCancel={() => setTouched(undefined)}
        onPointerDown={({ pointerType }) => {
          mayScroll.current = pointerType === 'touch';
        }}
        onPointerUp={(event) => {
          letGo(event);
          settled();
        }}
        title={valueText}
        {...input}
        {...field}
        className="page-range"
        onChange={({ target }) => change(target.valueAsNumber)}
        type="range"
        value={touched ?? (hasValue ? value : (initialPosition ?? input.min ?? 0))}
      />
    </BaseControl>
  );
}
