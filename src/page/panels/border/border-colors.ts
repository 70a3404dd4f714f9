import { isPlainObject, mapValues, omitBy } from 'es-toolkit';
import type { BlockStyleObject } from '@/document';
import type { BorderValue } from '@/page/controls';
import { ALL_SIDES, type Border, hasSplitBorders } from '@/styles';

/** The lines of a border, without its corners. Posts may hold anything in the place of a side. */
export const getLines = (border: BlockStyleObject['border']): BorderValue =>
  omitBy(
    (border ?? {}) as Record<string, unknown>,
    (member, name) =>
      name === 'radius' || (ALL_SIDES.some((side) => side === name) && !isPlainObject(member)),
  );

/** The border with its colour changed, or with that of each side. */
export function mapBorderColors(
  border: BorderValue | undefined,
  change: (color: string) => string | undefined,
): BorderValue | undefined {
  const recolor = (side: Border | undefined) =>
    side?.color ? { ...side, color: change(side.color) } : side;
  return hasSplitBorders(border) ? mapValues(border, recolor) : recolor(border);
}
