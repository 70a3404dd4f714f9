const positions = new Set(
  ['top', 'center', 'bottom'].flatMap((row) =>
    ['left', 'center', 'right'].map((column) => `${row} ${column}`),
  ),
);

export const isContentPositionCenter = (position?: string): boolean =>
  !position || position === 'center center' || position === 'center';

/** The class for where the inner blocks stand; nothing for the middle and for no known place. */
export function getPositionClassName(position?: string): string | undefined {
  if (!position || isContentPositionCenter(position)) return '';
  return positions.has(position) ? `is-position-${position.replace(' ', '-')}` : undefined;
}
