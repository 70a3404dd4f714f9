/*
 * Checks that gradients survive being read and written, that angles come out in degrees whatever
 * form they were given in, and where a new stop lands.
 */
import { expect, test } from 'vitest';
import { addStop, getAngle, readGradient, setAngle, writeGradient } from './gradient-parts';

test.each([
  'linear-gradient(135deg,#1f7f9b 0%,rgba(1,2,3,0.5) 100%)',
  'linear-gradient(to right,red 0%,blue 100%)',
  // The centre isn't among what can be changed, and stays.
  'radial-gradient(circle at 30% 40%,red 25%,blue 100%)',
])('writes %s as it was read', (gradient) => {
  expect(writeGradient(readGradient(gradient))).toBe(gradient);
});

// Without a direction the angle is 180; a text that can't be read takes the 135 of the standard
// gradient.
test.each([
  ['linear-gradient(to right,red,blue)', 90],
  ['linear-gradient(0.5turn,red,blue)', 180],
  ['linear-gradient(red,blue)', 180],
  ['var(--gone)', 135],
])('finds the angle of %s and turns it', (gradient, angle) => {
  const parts = readGradient(gradient);
  expect(getAngle(parts)).toBe(angle);
  expect(writeGradient(setAngle(parts, 45))).toMatch(/^linear-gradient\(45deg,.* 0%,.* 100%\)$/);
});

// The gaps are 20, 80 and 0, so the stop lands at 20 + 80 / 2 = 60.
test('a new stop stands in the widest gap', () => {
  const { stops } = addStop(readGradient('linear-gradient(red 0%,lime 20%,blue 100%)'));
  expect(stops.map(({ color, position }) => `${color} ${position}`)).toEqual([
    'red 0',
    'lime 20',
    'lime 60',
    'blue 100',
  ]);
});
