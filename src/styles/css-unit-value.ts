import { parseLength } from './css-length';

const units: readonly string[] = [
  ...['fr', 'cm', 'mm', 'Q', 'in', 'pc', 'pt', 'px', 'em', 'ex', 'ch', 'rem', 'lh', 'vw', 'vh'],
  ...['vmin', 'vmax', '%', 'cap', 'ic', 'rlh', 'vi', 'vb', 'deg', 'grad', 'rad', 'turn', 's', 'ms'],
  ...['Hz', 'kHz', 'dpi', 'dpcm', 'dppx'],
];

/**
 * Takes a CSS value apart: "12.5 px" is 12.5 and "px". Either may be missing; of a text that is no
 * such value both are.
 */
export function parseCSSUnitValue(
  text: string,
): readonly [number: number | undefined, unit: string | undefined] {
  const trimmed = text.trim();
  const unit = parseLength(trimmed).unit.trimStart();
  if (unit && !units.includes(unit)) return [undefined, undefined];
  const number = Number.parseFloat(trimmed);
  return [Number.isNaN(number) ? undefined : number, unit || undefined];
}
