import {
  ALL_SIDES,
  type Border,
  cleanEmptyObject,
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

/** What all sides have in common. Of widths that differ, that is a unit at most. */
export const getLinkedBorder = (value: BorderValue | undefined): Border | undefined =>
  hasSplitBorders(value) ? getCommonBorder(value) : value;

/** Changes all sides at once. Where they differ, only what was changed becomes the same. */
export function setLinkedBorder(
  value: BorderValue | undefined,
  border: Border,
): BorderValue | undefined {
  if (!hasSplitBorders(value) || !hasMixedBorders(value)) return cleanEmptyObject(border);
  const changes = getBorderDiff(getCommonBorder(value)!, border);
  const sides = ALL_SIDES.map((side) => [side, { ...value[side], ...changes }]);
  return cleanEmptyObject(Object.fromEntries(sides));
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
  return cleanEmptyObject({ ...sides, [side]: border });
}
