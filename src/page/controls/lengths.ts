import {
  type CSSUnit,
  getUnitsWithCurrentUnit,
  parseQuantityAndUnitFromRawValue,
} from '@/controls';
import { type Bounds, keepWithin } from './numbers';

/** A length as a field and a list of units show it. */
export interface ShownLength {
  /** Empty for a value that isn't one number with a unit, such as "calc(1em + 2px)". */
  readonly number: string;
  readonly unit: string;
  readonly units: readonly CSSUnit[];
}

/** `unit` is the one that was chosen before there was a number. A value may also be a unit alone. */
export function showLength(
  value: string | number | undefined,
  offered: readonly CSSUnit[],
  unit?: string,
): ShownLength {
  const [quantity, ownUnit] = parseQuantityAndUnitFromRawValue(value);
  const units = getUnitsWithCurrentUnit(value, undefined, offered);
  return {
    number: quantity === undefined ? '' : String(quantity),
    unit: ownUnit ?? unit ?? units[0]?.value ?? '',
    units,
  };
}

/** The length that a typed number makes; nothing for a text without one. */
export function writeLength(typed: string, unit: string, bounds: Bounds = {}): string | undefined {
  const number = keepWithin(typed, bounds);
  return number === undefined ? undefined : `${number}${unit}`;
}

const isRelativeToText = (unit?: string) => unit === 'em' || unit === 'rem';
const isShare = (unit: string) => ['vh', 'vw', '%'].includes(unit);

/** Pixels in an em or a rem. */
const textSize = 16;

/** About the same length in another unit; nothing where another number wouldn't be closer. */
export function convertLength(length: string | undefined, unit: string): string | undefined {
  const [quantity, former] = parseQuantityAndUnitFromRawValue(length);
  if (quantity === undefined) return undefined;
  if (former === 'px' && isRelativeToText(unit))
    return `${(quantity / textSize).toFixed(2)}${unit}`;
  if (isRelativeToText(former) && unit === 'px') return `${Math.round(quantity * textSize)}px`;
  return isShare(unit) && quantity > 100 ? `100${unit}` : undefined;
}

/** The length in another unit, which may come with a number of its own. Nothing is as long in any. */
export function changeUnit({ number, unit }: ShownLength, next: CSSUnit): string | undefined {
  const converted =
    next.default === undefined && Number(number)
      ? convertLength(number + unit, next.value)
      : undefined;
  return converted ?? writeLength(number && String(next.default ?? number), next.value);
}
