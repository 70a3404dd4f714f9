import { parseQuantityAndUnitFromRawValue } from '@/controls';
import type { TagCloudAttributes } from '..';

type FontSizes = Pick<TagCloudAttributes, 'smallestFontSize' | 'largestFontSize'>;

/** The sizes after a change of one of them. Both always have the same unit. */
export function changeFontSize(
  sizes: FontSizes,
  name: keyof FontSizes,
  value?: string,
): Partial<FontSizes> {
  const [number, unit] = parseQuantityAndUnitFromRawValue(value);
  if (number === undefined) return {};
  const otherName = name === 'smallestFontSize' ? 'largestFontSize' : 'smallestFontSize';
  const [otherNumber, otherUnit] = parseQuantityAndUnitFromRawValue(sizes[otherName]);
  const isOther = otherNumber !== undefined && otherUnit !== unit;
  return { [name]: value, ...(isOther && { [otherName]: `${otherNumber}${unit ?? ''}` }) };
}
