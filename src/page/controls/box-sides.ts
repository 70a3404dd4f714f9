import { uniq } from 'es-toolkit';
import { ALL_SIDES, type SideValues } from '@/styles';

type Side = (typeof ALL_SIDES)[number];

/** Several sides that one field sets. */
const together: Readonly<Record<string, readonly Side[]>> = {
  all: ALL_SIDES,
  vertical: ['top', 'bottom'],
  horizontal: ['left', 'right'],
};

/** The sides that a list of sides and axes names; all of them without a list. */
export const getSides = (names: readonly string[] = ['all']): readonly Side[] =>
  ALL_SIDES.filter((side) => names.some((name) => name === side || together[name]?.includes(side)));

/** Gives one value to each of the named sides; the others keep theirs. */
export const applyValueToSides = (
  values: SideValues | undefined,
  value: string | undefined,
  names?: readonly string[],
): SideValues => ({
  ...values,
  ...Object.fromEntries(getSides(names).map((side) => [side, value])),
});

/** What the named sides have in common; `isMixed` when that is nothing. */
export function getCommonValue(values: SideValues | undefined, names: readonly string[]) {
  const different = uniq(getSides(names).map((side) => values?.[side]));
  const isMixed = different.length > 1;
  return { isMixed, value: isMixed ? undefined : different[0] };
}

/** The fields to show while the sides aren't linked. */
export const getFields = (names?: readonly string[], splitOnAxis = false): readonly string[] => {
  const sides = getSides(names);
  if (!splitOnAxis) return sides;
  return ['vertical', 'horizontal'].filter((axis) =>
    together[axis].some((side) => sides.includes(side)),
  );
};
