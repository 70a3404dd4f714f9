import { create } from './create';
import { normaliseFormats } from './normalise-formats';
import { assemble } from './parts';
import type { RichTextValue } from './value';

export const toValue = (textOrValue: string | RichTextValue): RichTextValue =>
  typeof textOrValue === 'string' ? create({ text: textOrValue }) : textOrValue;

/** One after another, without a selection. */
export const concat = (...values: readonly RichTextValue[]): RichTextValue =>
  normaliseFormats(assemble(values.map((value) => ({ value }))));

/** A single value keeps its selection. */
export function join(
  values: readonly RichTextValue[],
  separator: string | RichTextValue = '',
): RichTextValue {
  if (values.length === 1) return normaliseFormats(values[0]);
  const between = { value: toValue(separator) };
  return normaliseFormats(
    assemble(values.flatMap((value, index) => (index > 0 ? [between, { value }] : [{ value }]))),
  );
}
