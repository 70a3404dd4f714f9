import { parseQuantityAndUnitFromRawValue } from '@/controls';

/** How wide the columns of a grid get at least, where the layout doesn't say. */
export const DEFAULT_COLUMN_WIDTH = '12rem';

/** The widest column that the slider offers, by unit. */
const limits: Readonly<Record<string, number>> = {
  px: 600,
  '%': 100,
  vw: 100,
  vh: 100,
  em: 38,
  rem: 38,
};
export const getWidthLimit = (unit = 'px'): number => limits[unit] ?? 600;

const isRelativeToText = (unit?: string) => unit === 'em' || unit === 'rem';
const isShare = (unit: string) => ['vh', 'vw', '%'].includes(unit);

/** Pixels in an em or a rem. */
const textSize = 16;

/** A width in another unit, where that can be told; nothing lets the default hold again. */
export function convertColumnWidth(width: string, unit: string): string | undefined {
  const [quantity = 0, former] = parseQuantityAndUnitFromRawValue(width);
  if (former === 'px' && isRelativeToText(unit))
    return `${(quantity / textSize).toFixed(2)}${unit}`;
  if (isRelativeToText(former) && unit === 'px') return `${Math.round(quantity * textSize)}px`;
  return isShare(unit) && quantity > 100 ? `100${unit}` : undefined;
}
