import { expect, test } from 'vitest';
import {
  DEFAULT_GRADIENT,
  getColorLocations,
  getGradientAngle,
  getGradientAstWithDefault,
  getGradientColorGroup,
  serializeGradient,
} from './gradient-text';

test.each([
  ['linear-gradient(90deg,red 0%,blue 100%)', 90, ['red', 'blue'], [0, 1]],
  ['linear-gradient(to right, #fff, #000)', 90, ['#fff', '#000'], [0, 1]],
  ['linear-gradient(red,lime,blue)', 180, ['red', 'lime', 'blue'], [0, 0.5, 1]],
  ['linear-gradient(to middle,red,blue)', undefined, ['red', 'blue'], [0, 1]],
  ['linear-gradient(rgba(6, 147, 227, 1) 30%)', 180, ['rgba(6,147,227,1)'], [0.3]],
  ['linear-gradient(hsl(120,50%,50%))', 180, ['hsl(120,50%,50%)'], [0]],
  ['linear-gradient(red,lime 12px,blue)', 180, ['red', 'lime', 'blue'], [0, 0.5, 1]],
  ['radial-gradient(circle at 30% 40%,red 25%,blue)', 180, ['red', 'blue'], [0.25, 1]],
  ['linear-gradient(red', 180, [], []],
  ['#ff0000', 180, [], []],
])('reads %s', (gradient, angle, colors, locations) => {
  const group = getGradientColorGroup(gradient);
  expect([
    getGradientAngle(gradient),
    group.map(([color]) => color),
    getColorLocations(group),
  ]).toEqual([angle, colors, locations]);
});

test.each([
  ['linear-gradient(135deg,#1f7f9b 0%,rgba(1,2,3,0.5) 100%)', undefined],
  ['linear-gradient(to left, red, blue)', 'linear-gradient(270deg,red,blue)'],
  ['linear-gradient(-0.25turn,red,blue)', 'linear-gradient(270deg,red,blue)'],
  ['repeating-linear-gradient(red,blue 20px)', undefined],
  ['radial-gradient(red,blue)', undefined],
  ['linear-gradient(var(', DEFAULT_GRADIENT.replaceAll(', ', ',')],
])('writes %s as it can be read again', (gradient, written = gradient) => {
  const { gradientAST } = getGradientAstWithDefault(gradient);
  expect(serializeGradient(gradientAST)).toBe(written);
});
