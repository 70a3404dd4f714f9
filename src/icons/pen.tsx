import { cloneElement } from 'react';
import type { Glyph } from './svg';
import { Path, SVG } from './svg';

/** A corner, with the radius in which a line turns there; without one it is sharp. */
export type Corner = readonly [x: number, y: number, radius?: number];

/** Thickness of all lines. */
const weight = 1.5;

const round = (value: number) => Math.round(value * 1000) / 1000;
const at = (x: number, y: number) => `${round(x)} ${round(y)}`;

/** The direction from one corner to another, one unit long. */
function directionOf([fromX, fromY]: Corner, [toX, toY]: Corner): readonly [number, number] {
  const length = Math.hypot(toX - fromX, toY - fromY);
  return [(toX - fromX) / length, (toY - fromY) / length];
}

/** A filled shape. */
export function shape(...corners: readonly Corner[]): string {
  const parts = corners.map((corner, index) => {
    const [x, y, radius = 0] = corner;
    if (!radius) return at(x, y);
    const [ux, uy] = directionOf(corner, corners.at(index - 1)!);
    const [vx, vy] = directionOf(corner, corners[(index + 1) % corners.length]);
    const cosine = ux * vx + uy * vy;
    const distance = radius * Math.sqrt((1 + cosine) / (1 - cosine));
    const sweep = ux * vy - uy * vx < 0 ? 1 : 0;
    const start = at(x + ux * distance, y + uy * distance);
    const end = at(x + vx * distance, y + vy * distance);
    return `${start}A${round(radius)} ${round(radius)} 0 0 ${sweep} ${end}`;
  });
  return `M${parts.join('L')}Z`;
}

/** The corners of a line beside this one, to the right of the way it goes. */
function beside(corners: readonly Corner[], distance: number, isClosed: boolean): Corner[] {
  return corners.map((corner, index) => {
    const isStart = !isClosed && index === 0;
    const isEnd = !isClosed && index === corners.length - 1;
    const before = corners.at(index - 1)!;
    const after = corners[(index + 1) % corners.length];
    const [ux, uy] = isStart ? directionOf(corner, after) : directionOf(before, corner);
    const [vx, vy] = isEnd ? [ux, uy] : directionOf(corner, after);
    const reach = distance / (1 + ux * vx + uy * vy);
    const [x, y, radius = 0] = corner;
    const turn = Math.sign(ux * vy - uy * vx);
    return [
      x - (uy + vy) * reach,
      y + (ux + vx) * reach,
      radius && Math.max(0, radius - turn * distance),
    ];
  });
}

/** A line with a thickness of its own. */
export const lineOf = (thickness: number, ...corners: readonly Corner[]): string =>
  shape(
    ...beside(corners, -thickness / 2, false),
    ...beside(corners, thickness / 2, false).reverse(),
  );

export const line = (...corners: readonly Corner[]): string => lineOf(weight, ...corners);

/** A line that comes back to its start, with a thickness of its own. */
export const loopOf = (thickness: number, ...corners: readonly Corner[]): string =>
  shape(...beside(corners, -thickness / 2, true)) +
  shape(...beside(corners, thickness / 2, true).reverse());

export const loop = (...corners: readonly Corner[]): string => loopOf(weight, ...corners);

/** A filled rectangle. */
export const box = (x: number, y: number, width: number, height: number, radius = 0): string =>
  shape(
    [x, y, radius],
    [x + width, y, radius],
    [x + width, y + height, radius],
    [x, y + height, radius],
  );

/** A horizontal line; `x` and `y` are its upper left corner. */
export const bar = (x: number, y: number, width: number): string => box(x, y, width, weight);

/** A vertical line; `x` and `y` are its upper left corner. */
export const post = (x: number, y: number, height: number): string => box(x, y, weight, height);

/** An outlined rectangle of another thickness than usual. The measures are those of its outer edges. */
export function frameOf(
  thickness: number,
  x: number,
  y: number,
  width: number,
  height: number,
  radius = 0,
): string {
  const inset = thickness / 2;
  const [left, top, right, bottom] = [x + inset, y + inset, x + width - inset, y + height - inset];
  const turn = Math.max(0, radius - inset);
  return loopOf(
    thickness,
    [left, top, turn],
    [right, top, turn],
    [right, bottom, turn],
    [left, bottom, turn],
  );
}

/** An outlined rectangle. The measures are those of its outer edges. */
export const frame = (x: number, y: number, width: number, height: number, radius = 2): string =>
  frameOf(weight, x, y, width, height, radius);

/** A filled circle. */
export const disc = (x: number, y: number, radius: number): string =>
  box(x - radius, y - radius, 2 * radius, 2 * radius, radius);

/** An outlined circle. The radius is that of its outer edge. */
export const ring = (x: number, y: number, radius: number): string =>
  frame(x - radius, y - radius, 2 * radius, 2 * radius, radius);

/** A part of a circle's outline, clockwise from one angle to another: 0 is right, 90 down. */
export function arcOf(
  thickness: number,
  x: number,
  y: number,
  radius: number,
  from: number,
  to: number,
): string {
  const point = (distance: number, degrees: number) => {
    const angle = (degrees * Math.PI) / 180;
    return at(x + distance * Math.cos(angle), y + distance * Math.sin(angle));
  };
  const [outer, inner] = [radius + thickness / 2, radius - thickness / 2];
  const isLarge = to - from > 180 ? 1 : 0;
  return `M${point(outer, from)}A${outer} ${outer} 0 ${isLarge} 1 ${point(outer, to)}L${point(inner, to)}A${inner} ${inner} 0 ${isLarge} 0 ${point(inner, from)}Z`;
}

export const arc = (x: number, y: number, radius: number, from: number, to: number): string =>
  arcOf(weight, x, y, radius, from, to);

const whole = '0 0 24 24';

/** A glyph of shapes and lines; they may overlap. */
export const draw = (...parts: readonly string[]): Glyph => (
  <SVG viewBox={whole}>
    <Path d={parts.join('')} />
  </SVG>
);

/** A glyph with holes: the later parts are cut out of the first, or out of one another. */
export const cut = (...parts: readonly string[]): Glyph => (
  <SVG viewBox={whole}>
    <Path d={parts.join('')} fillRule="evenodd" />
  </SVG>
);

/** Puts a glyph that was drawn on 20 units into the middle of 24, which the others have. */
export const inset = (glyph: Glyph): Glyph => cloneElement(glyph, { viewBox: '-2 -2 24 24' });
