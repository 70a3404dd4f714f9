import { getValueAndUnit } from '@/styles/phone';

/** Radius of the corners where nobody has chosen another one. */
const defaultRadius = 4;

/** Size that the theme's texts count as, for lengths that go by them. */
const fontSize = 14;

/** The radius of the corners as it is kept, and in points. */
export function readRadius(stored: unknown) {
  const { valueToConvert, valueUnit = 'px' } = getValueAndUnit(stored) ?? {};
  const value = Number(valueToConvert ?? defaultRadius);
  const isInPoints = valueUnit === 'px' || valueUnit === '%';
  return { value, unit: valueUnit, points: isInPoints ? value : Math.floor(value * fontSize) };
}

/** Points that a quarter of the row loses to the gaps between the buttons. */
const lossOfQuarter = 11;

/** How many points wide a button is that takes a part of its row, given in percent. */
export const getFixedWidth = (rowWidth: number, percent: number): number =>
  Math.floor((rowWidth * percent) / 100 - ((100 - percent) / 25) * lossOfQuarter);
