import { omitBy } from 'es-toolkit';
import {
  type Border,
  getBorderDiff,
  getCommonBorder,
  getSplitBorders,
  hasMixedBorders,
  hasSplitBorders,
  type SplitBorders,
} from '@/styles';

/** One border for all sides, or one for each. */
export type BorderValue = Border | SplitBorders;

export type BorderSide = keyof SplitBorders;

/** Without what is absent; nothing of an empty one. */
function clean<Value extends object>(value: Value): Value | undefined {
  const left = omitBy(value as Record<string, unknown>, (member) => member === undefined);
  return Object.keys(left).length ? (left as Value) : undefined;
}

/** What all sides have in common. Of widths that differ, that is a unit at most. */
export const getLinkedBorder = (value: BorderValue | undefined): Border | undefined =>
  hasSplitBorders(value) ? getCommonBorder(value) : value;

/** Changes all sides at once. Where they differ, only what was changed becomes the same. */
export function setLinkedBorder(
  value: BorderValue | undefined,
  border: Border,
): BorderValue | undefined {
  if (!hasSplitBorders(value) || !hasMixedBorders(value)) return clean(border);
  const changes = getBorderDiff(getCommonBorder(value)!, border);
  const sides = (['top', 'right', 'bottom', 'left'] as const).map((side) => [
    side,
    clean({ ...value[side], ...changes }),
  ]);
  return clean(Object.fromEntries(sides));
}

export const getBorderOfSide = (
  value: BorderValue | undefined,
  side: BorderSide,
): Border | undefined => (hasSplitBorders(value) ? value : getSplitBorders(value))?.[side];

/** Changes one side; the others keep the border that they had in common. */
export function setBorderOfSide(
  value: BorderValue | undefined,
  side: BorderSide,
  border: Border,
): BorderValue | undefined {
  const sides = hasSplitBorders(value) ? value : getSplitBorders(value);
  return clean({ ...sides, [side]: clean(border) });
}
