import {
  CSS_UNITS,
  type CSSUnit,
  parseQuantityAndUnitFromRawValue,
  type QuantityAndUnit,
} from '@/controls/rows/css-units';

export const [DEFAULT_UNIT] = CSS_UNITS;

export function getValidParsedQuantityAndUnit(
  rawValue: string | number,
  allowedUnits?: readonly CSSUnit[],
  fallbackQuantity?: number,
  fallbackUnit?: string,
): QuantityAndUnit {
  const [quantity, unit] = parseQuantityAndUnitFromRawValue(rawValue, allowedUnits);
  return [quantity ?? fallbackQuantity, unit ?? fallbackUnit ?? allowedUnits?.[0]?.value];
}
