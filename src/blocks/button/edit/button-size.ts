import type { BlockStyleObject } from '@/document';
import { getEditableLength } from '@/styles/phone';

/** Radius of the corners where nobody has chosen another one. */
const defaultRadius = 4;

/** Size that the theme's texts count as, for lengths that go by them. */
const fontSize = 14;

/** The radius of the corners as it is kept, and in points. Where each has its own, the first one's. */
export function readRadius(stored: NonNullable<BlockStyleObject['border']>['radius']) {
  const [radius] = typeof stored === 'object' ? Object.values(stored) : [stored];
  const { number, unit } = getEditableLength(radius, defaultRadius);
  const isInPoints = unit === 'px' || unit === '%';
  return { value: number, unit, points: isInPoints ? number : Math.floor(number * fontSize) };
}

/** Points that a quarter of the row loses to the gaps between the buttons. */
const lossOfQuarter = 11;

/** How many points wide a button is that takes a part of its row, given in percent. */
export const getFixedWidth = (rowWidth: number, percent: number): number =>
  Math.floor((rowWidth * percent) / 100 - ((100 - percent) / 25) * lossOfQuarter);
