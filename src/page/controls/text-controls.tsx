/*
 * Three labelled form fields: a line of text, a longer text and a checkbox. Each draws the value
 * it is given and hands a new one to `onChange`, without a copy of its own. The text fields call
 * `settled` on blur by default, the checkbox right after each change.
 */
import type { ComponentProps } from 'react';
import { keepCaret, useSettled } from '@/controls';
import { BaseControl, type LabelProps, useLabelledId } from './base-control';

/**
 * Left out of the native attributes because these controls define them anew: `onChange` gets the
 * value, not an event.
 */
type Own = keyof LabelProps | 'value' | 'onChange';

export interface TextControlProps extends LabelProps, Omit<ComponentProps<'input'>, Own> {
  /**
   * A number may go in, but text comes out: 5 with a 7 typed after it is reported as "57".
   */
  readonly value?: string | number;
  readonly onChange: (value: string) => void;
}

/** A text in one line. */
export function TextControl(props: TextControlProps) {
  // Without the empty default, an absent value would make React treat the input as uncontrolled
  // and leave the old text standing.
  const { label, hideLabelFromVision, help, className, value = '', onChange, ...input } = props;
  const settled = useSettled();
  const field = useLabelledId(props);
  return (
    <BaseControl {...{ label, hideLabelFromVision, help, className }} id={field.id}>
      <input
        onBlur={settled}
        {...input}
        {...field}
        className="page-input"
        onChange={({ target }) => {
          keepCaret(target);
          onChange(target.value);
        }}
        value={value}
      />
    </BaseControl>
  );
}

export interface TextareaControlProps extends LabelProps, Omit<ComponentProps<'textarea'>, Own> {
  readonly value?: string;
  readonly onChange: (value: string) => void;
}

/** A text of several lines. */
export function TextareaControl(props: TextareaControlProps) {
  // `rows` is set before `input` is spread, so a caller's own number replaces the 4.
  const { label, hideLabelFromVision, help, className, value = '', onChange, ...input } = props;
  const settled = useSettled();
  const field = useLabelledId(props);
  return (
    <BaseControl {...{ label, hideLabelFromVision, help, className }} id={field.id}>
      <textarea
        onBlur={settled}
        rows={4}
        {...input}
        {...field}
        className="page-input"
        onChange={({ target }) => onChange(target.value)}
        value={value}
      />
    </BaseControl>
  );
}

export interface ToggleControlProps extends LabelProps {
  readonly checked?: boolean;
  readonly onChange: (checked: boolean) => void;
}

/** Something that is on or off. */
export function ToggleControl({ label, checked = false, onChange, ...props }: ToggleControlProps) {
  const settled = useSettled();
  // `props` no longer holds `label` here: the text stands beside the box inside a `<label>`, so a
  // click on it also switches the box.
  const field = useLabelledId(props);
  return (
    <BaseControl {...props} id={field.id}>
      <label className="page-check">
        <input
          {...field}
          checked={checked}
          onChange={({ target }) => {
            onChange(target.checked);
            settled();
          }}
          type="checkbox"
        />
        {label}
      </label>
    </BaseControl>
  );
}
