import type { BlockLayout } from '@/styles';

/** "horizontal" puts blocks into a row, "vertical" below each other. */
export type Orientation = 'horizontal' | 'vertical';

export const getOrientation = ({ orientation = 'horizontal' }: BlockLayout): Orientation =>
  orientation === 'horizontal' ? 'horizontal' : 'vertical';

/** What blocks can do along the line and across it, by its direction. */
export const justifications: Readonly<Record<Orientation, readonly string[]>> = {
  horizontal: ['left', 'center', 'right', 'space-between'],
  vertical: ['left', 'center', 'right', 'stretch'],
};
export const verticalAlignments: Readonly<Record<Orientation, readonly string[]>> = {
  horizontal: ['top', 'center', 'bottom', 'stretch'],
  vertical: ['top', 'center', 'bottom', 'space-between'],
};

/** Takes the place of an alignment that the other direction doesn't know. */
const substitutes = { horizontal: 'center', vertical: 'top' } as const;

/** Turns the line, and what only made sense in its former direction. */
export function turnLayout(layout: BlockLayout, orientation: Orientation): BlockLayout {
  const { justifyContent, verticalAlignment } = layout;
  const former = orientation === 'horizontal' ? 'vertical' : 'horizontal';
  const isLost = (value: string | undefined, known: typeof justifications) =>
    value !== undefined && known[former].includes(value) && !known[orientation].includes(value);
  return {
    ...layout,
    orientation,
    justifyContent: isLost(justifyContent, justifications) ? 'left' : justifyContent,
    verticalAlignment: isLost(verticalAlignment, verticalAlignments)
      ? substitutes[orientation]
      : verticalAlignment,
  };
}
