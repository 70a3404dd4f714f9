import { pick } from 'es-toolkit';
import { getSides } from '@/page/controls';
import { ALL_SIDES, type BlockStyleSettings, type SideValues } from '@/styles';

type SidedSetting = BlockStyleSettings['spacing']['padding'] | readonly string[];

/** The sides and axes that may be set; nothing where all may. */
export const getAllowedSides = (setting: SidedSetting): readonly string[] | undefined => {
  if (Array.isArray(setting)) return setting;
  return typeof setting === 'object' ? (setting as { sides?: readonly string[] }).sides : undefined;
};

/** Whether opposite sides are set together. */
export const isSplitOnAxis = (sides: readonly string[] | undefined): boolean =>
  Boolean(sides?.some((side) => side === 'vertical' || side === 'horizontal'));

/** One value stands for all sides. */
export function toSides(value: SideValues | string | undefined): SideValues {
  if (typeof value !== 'string') return value ?? {};
  return value ? Object.fromEntries(ALL_SIDES.map((side) => [side, value])) : {};
}

/** Without the sides that may not be set. */
export const keepAllowedSides = (values: SideValues, allowed?: readonly string[]): SideValues =>
  allowed ? pick(values, [...getSides(allowed)]) : values;

export interface Gaps {
  /** Between rows. */
  readonly top?: string;
  /** Between columns. */
  readonly left?: string;
}

/** The space between blocks, as if it were around a box. */
export function toGapSides(gap: string | Gaps | undefined): SideValues {
  const { top, left } = toSides(gap);
  return { top, right: left, bottom: top, left };
}

/** One gap in both directions, or one for each. */
export const toGap = ({ top, left }: SideValues, isSplit: boolean): string | Gaps | undefined =>
  isSplit ? { top, left } : top;
