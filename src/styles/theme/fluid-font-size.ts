/*
 * Turns a font size into a CSS `clamp()` that grows in a straight line between two viewport
 * widths. `getTypographyFontSizeValue` decides whether a preset takes part and falls back to its
 * plain size; `getComputedFluidTypographyValue` fills in missing ends and works out the line. Both
 * ends and both widths go through `getTypographyValueAndUnit` first, because they can be
 * subtracted only in one common unit.
 */
import type { FontSizeObject, ThemeFeatures } from '@/document';
import { parseLength } from '../css-length';

const ROOT_SIZE = 16;
const MINIMUM_VIEWPORT = '320px';
const MAXIMUM_VIEWPORT = '1600px';
const MINIMUM_FONT_SIZE = '14px';

interface Length {
  readonly value: number;
  readonly unit: string;
}

interface LengthOptions {
  /** The unit to convert to, from px or from a font-relative unit. */
  readonly coerceTo?: string;
  /** How many pixels 1em and 1rem are. */
  readonly rootSizeValue?: number;
  readonly acceptableUnits?: readonly string[];
}

export interface FluidFontSize {
  readonly minimumFontSize?: string | number;
  readonly maximumFontSize?: string | number;
  readonly fontSize?: string | number;
  readonly minimumViewPortWidth?: string;
  readonly maximumViewPortWidth?: string;
  /**
   * Multiplies the slope; with anything but 1 the line no longer meets the maximum exactly at the
   * widest viewport.
   */
  readonly scaleFactor?: number;
  /** The largest size that doesn't grow. */
  readonly minimumFontSizeLimit?: string | number;
}

/** Rounds to the nearest; halves go up. */
export function roundToPrecision(value: number, digits = 3): number | undefined {
  // Infinity and NaN have no rounded form.
  if (!Number.isFinite(value)) return undefined;
  const base = 10 ** digits;
  return Math.round(value * base) / base;
}

const isFontRelative = (unit: string | undefined) => unit === 'em' || unit === 'rem';

export function getTypographyValueAndUnit(
  rawValue: unknown,
  {
    coerceTo = '',
    rootSizeValue = ROOT_SIZE,
    acceptableUnits = ['rem', 'px', 'em'],
  }: LengthOptions = {},
): Length | null {
  if (typeof rawValue !== 'string' && typeof rawValue !== 'number') return null;
  // A bare number means pixels, also as text: 20 and "20" both become "20px". The empty string
  // needs its own test because `Number('')` is 0.
  const text =
    rawValue !== '' && Number.isFinite(Number(rawValue)) ? `${rawValue}px` : `${rawValue}`;
  const { number, unit: ownUnit } = parseLength(text);
  // The number is still text here, so "0" is truthy and passes.
  if (!number || number.startsWith('-') || !acceptableUnits.includes(ownUnit)) return null;

  let value = Number(number);
  let unit = ownUnit;
  if (coerceTo === 'px' && isFontRelative(unit)) {
    value *= rootSizeValue;
    unit = 'px';
  } else if (unit === 'px' && isFontRelative(coerceTo)) {
    value /= rootSizeValue;
    unit = coerceTo;
  }
  // em and rem count as the same size, so only the label changes: 0.984em becomes 0.984rem.
  if (isFontRelative(coerceTo) && isFontRelative(unit)) unit = coerceTo;
  return { value: roundToPrecision(value)!, unit };
}

/** A size that grows with the viewport's width, as a `clamp()`; null when none can be made. */
export function getComputedFluidTypographyValue({
  minimumFontSize,
  maximumFontSize,
  fontSize,
  minimumViewPortWidth = MINIMUM_VIEWPORT,
  maximumViewPortWidth = MAXIMUM_VIEWPORT,
  scaleFactor = 1,
  minimumFontSizeLimit,
}: FluidFontSize): string | null {
  let minimum = minimumFontSize;
  let maximum = maximumFontSize;

  if (fontSize) {
    const size = getTypographyValueAndUnit(fontSize);
    if (!size) return null;
    // A limit that can't be parsed gives way to 14px, so the result is never null. In the size's
    // own unit the two compare directly: for a rem size, 14px is 0.875rem.
    const limit = getTypographyValueAndUnit(
      getTypographyValueAndUnit(minimumFontSizeLimit) ? minimumFontSizeLimit : MINIMUM_FONT_SIZE,
      { coerceTo: size.unit },
    )!;
    // Small text stays fixed, unless the caller gave an end of its own.
    if (limit.value && !minimum && !maximum && size.value <= limit.value) return null;
    maximum ||= `${size.value}${size.unit}`;
    if (!minimum) {
      const pixels = size.unit === 'px' ? size.value : size.value * ROOT_SIZE;
      // The larger the size, the smaller the share of it that the minimum keeps, within 25% and
      // 75%. 24px gives 1 - 0.075 * 4.585 = 0.656 and so a minimum of 15.747px; 15px would give
      // about 10.6px, which the limit lifts to 14px.
      const factor = Math.min(Math.max(1 - 0.075 * Math.log2(pixels), 0.25), 0.75);
      const computed = roundToPrecision(size.value * factor)!;
      minimum =
        limit.value && computed < limit.value
          ? `${limit.value}${limit.unit}`
          : `${computed}${size.unit}`;
    }
  }

  const low = getTypographyValueAndUnit(minimum);
  // The fallback only lets the next calls run; without a minimum the result is null below.
  const unit = low?.unit ?? 'rem';
  const high = getTypographyValueAndUnit(maximum, { coerceTo: unit });
  const lowInRem = getTypographyValueAndUnit(minimum, { coerceTo: 'rem' });
  const widest = getTypographyValueAndUnit(maximumViewPortWidth, { coerceTo: unit });
  const narrowest = getTypographyValueAndUnit(minimumViewPortWidth, { coerceTo: unit });
  if (!low || !high || !lowInRem || !widest || !narrowest) return null;
  // Equal widths would make the slope a division by zero.
  if (widest.value === narrowest.value) return null;

  // 1vw is a hundredth of the width, so at the narrowest viewport `1vw - offset` is 0 and the
  // minimum remains.
  const offset = roundToPrecision(narrowest.value / 100);
  // For 1.25rem to 2rem between 20rem and 100rem: 100 * 0.75 / 80 = 0.9375, rounded to 0.938.
  const growth = 100 * ((high.value - low.value) / (widest.value - narrowest.value));
  // Equal ends give 0, which becomes 1; the clamp still holds the size at its ends.
  const factor = roundToPrecision((growth || 1) * scaleFactor);
  return `clamp(${minimum}, ${lowInRem.value}rem + ((1vw - ${offset}${unit}) * ${factor}), ${maximum})`;
}

/** The CSS value of a font-size preset. */
export function getTypographyFontSizeValue(
  preset: Pick<FontSizeObject, 'size' | 'fluid'>,
  typography?: ThemeFeatures['typography'],
): string | number | undefined {
  const { size, fluid } = preset;
  const settings = typography?.fluid;
  // `true` switches it on, and so does a record with at least one member; null and an empty record
  // don't.
  const isOn = typeof settings === 'object' ? Object.keys(settings ?? {}).length > 0 : settings;
  if (!size || size === '0' || !isOn || fluid === false) return size;
  // A size that can't be made fluid, such as "1.5vw", is returned unchanged.
  return (
    getComputedFluidTypographyValue({
      minimumFontSize: typeof fluid === 'object' ? fluid.min : undefined,
      maximumFontSize: typeof fluid === 'object' ? fluid.max : undefined,
      fontSize: size,
      minimumFontSizeLimit: typeof settings === 'object' ? settings.minFontSize : undefined,
    }) ?? size
  );
}
