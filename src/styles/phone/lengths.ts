import { useMemo } from 'react';
import { Dimensions, useWindowDimensions } from 'react-native';
import { getPxFromCssUnit } from '@/styles';

/** A CSS length as whole pixels of this phone ("24px"), as the window is now; null for no length. */
export function toPixels(size: string | number | null | undefined): string | null {
  const { width, height } = Dimensions.get('window');
  return getPxFromCssUnit(size, { width, height, fontSize: 16 });
}

interface ValueAndUnit {
  readonly valueToConvert: string;
  readonly valueUnit?: string;
}

/**
 * Takes a length apart; a unit that is given goes before the text's own. Gives nothing for a text that is
 * more than one number with its unit, such as a formula: no part of it would mean the same alone.
 */
export function getValueAndUnit(value: unknown, unit?: string): ValueAndUnit | undefined {
  const [, valueToConvert, rest] =
    /^\s*(\d+(?:\.\d+)?|\.\d+)([a-z%]*)\s*$/i.exec(String(value)) ?? [];
  return valueToConvert ? { valueToConvert, valueUnit: unit || rest || undefined } : undefined;
}

/**
 * A length for a control that knows one number and a unit. A formula counts as the pixels that it makes
 * now, and what is no length as the default.
 */
export function getEditableLength(value: string | number | undefined, defaultPixels: number) {
  const parts = getValueAndUnit(value) ?? getValueAndUnit(toPixels(value));
  return {
    number: Number(parts?.valueToConvert ?? defaultPixels),
    unit: parts?.valueUnit ?? 'px',
  };
}

interface WindowSize {
  readonly width: number;
  readonly height: number;
}

interface FontSizeHolder {
  /** The font size for "em" and "rem": a number of pixels, or a text that starts with one. */
  readonly fontSize?: number | string;
}

/** A CSS length in the pixels of this device. */
export function convertUnitToMobile(
  { width, height }: WindowSize,
  globalStyles?: FontSizeHolder | null,
  value?: unknown,
  unit?: string,
): number | undefined {
  const parts = getValueAndUnit(value, unit);
  if (!parts) return undefined;
  const number = Number(parts.valueToConvert);
  switch (parts.valueUnit) {
    case 'rem':
    case 'em':
      return number * (Number.parseFloat(String(globalStyles?.fontSize)) || 16);
    case 'px':
      return number;
    case 'vw':
      return Math.round((number * width) / 100);
    case 'vh':
      return Math.round((number * height) / 100);
    default:
      return (number / 100) * width;
  }
}

/** Converts a CSS length for a view, and follows the window's size. A font size counts as 16. */
export function useConvertUnitToMobile(value: unknown, unit?: string): number | undefined {
  const { width, height } = useWindowDimensions();
  return useMemo(
    () => convertUnitToMobile({ width, height }, null, value, unit),
    [width, height, value, unit],
  );
}
