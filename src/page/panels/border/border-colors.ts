import { mapValues } from 'es-toolkit';
import type { BorderValue } from '@/page/controls';
import { type Border, hasSplitBorders } from '@/styles';

/** The border with its colour changed, or with that of each side. */
export function mapBorderColors(
  border: BorderValue | undefined,
  change: (color: string) => string | undefined,
): BorderValue | undefined {
  const recolor = (side: Border | undefined) =>
    side?.color ? { ...side, color: change(side.color) } : side;
  return hasSplitBorders(border) ? mapValues(border, recolor) : recolor(border);
}
