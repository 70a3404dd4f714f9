import { uniq } from 'es-toolkit';
import { parseCSSUnitValue } from '../css-unit-value';

/** The look of a border. What is absent comes from elsewhere; null counts as given. */
export interface Border {
  readonly color?: string;
  readonly style?: string;
  readonly width?: string | number;
}

const sides = ['top', 'right', 'bottom', 'left'] as const;
const members = ['color', 'style', 'width'] as const;

/** A border for each side. */
export type SplitBorders = Readonly<Partial<Record<(typeof sides)[number], Border>>>;

/** A post may hold a text or a number as a border. */
const holds = (border: unknown, name: string): boolean => name in Object(border);

/** Whether the sides of a border have looks of their own. */
export const hasSplitBorders = (border?: object): border is SplitBorders =>
  sides.some((side) => holds(border, side));

export const isEmptyBorder = (border?: Border): boolean =>
  !members.some((member) => holds(border, member));

export function isDefinedBorder(border?: Border | SplitBorders): boolean {
  if (!border) return false;
  if (!hasSplitBorders(border)) return !isEmptyBorder(border as Border);
  return sides.some((side) => !isEmptyBorder(border[side]));
}

/** A border as CSS writes it in one, "1px solid #000". An empty one gives `fallback`, as it is. */
export function getShorthandBorderStyle(border?: Border, fallback?: Border) {
  if (!border || isEmptyBorder(border)) return fallback;
  const { color, style, width } = { ...fallback, ...border };
  const isVisible = (width && width !== '0') || color;
  return [width, style || (isVisible && 'solid'), color].filter(Boolean).join(' ');
}

export function hasMixedBorders(borders?: SplitBorders): boolean {
  if (!borders || !hasSplitBorders(borders)) return false;
  const [first, ...others] = sides.map((side) => getShorthandBorderStyle(borders[side]));
  return others.some((other) => other !== first);
}

export const getSplitBorders = (border?: Border): SplitBorders | undefined =>
  isEmptyBorder(border) ? undefined : { top: border, right: border, bottom: border, left: border };

/** What the second border has otherwise than the first. */
export const getBorderDiff = (former: Border, updated: Border): Border =>
  Object.fromEntries(
    members
      .filter((member) => former[member] !== updated[member])
      .map((member) => [member, updated[member]]),
  );

/** The most frequent unit; of several that are as frequent, the one that got there first. */
export function getMostCommonUnit(
  widths: readonly (string | number | null | undefined)[],
): string | undefined {
  const counts = new Map<string, number>();
  let common: string | undefined;
  for (const width of widths) {
    const [, unit] = parseCSSUnitValue(String(width ?? ''));
    if (!unit) continue;
    const count = (counts.get(unit) ?? 0) + 1;
    counts.set(unit, count);
    if (!common || count > counts.get(common)!) common = unit;
  }
  return common;
}

/** What the borders of all sides have in common. Of widths that differ, that is a unit at most. */
export function getCommonBorder(borders?: SplitBorders): Border | undefined {
  if (!borders) return undefined;
  const getCommon = <Value>(read: (border?: Border) => Value) => {
    const values = uniq(sides.map((side) => read(borders[side])));
    return values.length === 1 ? values[0] : undefined;
  };
  return {
    color: getCommon((border) => border?.color),
    style: getCommon((border) => border?.style),
    width:
      getCommon((border) => border?.width) ??
      getMostCommonUnit(sides.map((side) => borders[side]?.width)),
  };
}
