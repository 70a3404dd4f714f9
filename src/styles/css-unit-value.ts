const units = [
  ...['fr', 'cm', 'mm', 'Q', 'in', 'pc', 'pt', 'px', 'em', 'ex', 'ch', 'rem', 'lh', 'vw', 'vh'],
  ...['vmin', 'vmax', '%', 'cap', 'ic', 'rlh', 'vi', 'vb', 'deg', 'grad', 'rad', 'turn', 's', 'ms'],
  ...['Hz', 'kHz', 'dpi', 'dpcm', 'dppx'],
];
const numberAndUnit = new RegExp(`^([\\d.+-]*)\\s*(${units.join('|')})?$`);

/**
 * Takes a CSS value apart: "12.5 px" is 12.5 and "px". Either may be missing; of a text that is no
 * such value both are.
 */
export function parseCSSUnitValue(
  text: string,
): readonly [number: number | undefined, unit: string | undefined] {
  const [, digits = '', unit] = numberAndUnit.exec(text.trim()) ?? [];
  const number = Number.parseFloat(digits);
  return [Number.isNaN(number) ? undefined : number, unit];
}
