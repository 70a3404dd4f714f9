import { type ColorStop, type GradientNode, parse, stringify } from 'gradient-parser';

export const DEFAULT_GRADIENT =
  'linear-gradient(135deg, rgba(6, 147, 227, 1) 0%, rgb(155, 81, 224) 100%)';
export const DEFAULT_LINEAR_GRADIENT_ANGLE = 180;

export interface GradientOrientation {
  readonly type: 'angular';
  /** Degrees; 0 goes up, 90 to the right. */
  readonly value: number | string;
}
export const HORIZONTAL_GRADIENT_ORIENTATION: GradientOrientation = {
  type: 'angular',
  value: '90',
};

export const DIRECTIONAL_ORIENTATION_ANGLE_MAP: Readonly<Record<string, number>> = {
  top: 0,
  'top right': 45,
  'right top': 45,
  right: 90,
  'right bottom': 135,
  'bottom right': 135,
  bottom: 180,
  'bottom left': 225,
  'left bottom': 225,
  left: 270,
  'top left': 315,
  'left top': 315,
};

/** Posts and themes hold gradients in forms that the package doesn't know: those have no parts. */
function parseGradient(gradient: string): readonly GradientNode[] {
  try {
    return parse(gradient);
  } catch {
    return [];
  }
}

/** In the form that palettes are written in, so that a gradient of theirs is recognised. */
const write = (node: GradientNode | ColorStop): string =>
  stringify(node as GradientNode).replaceAll(', ', ',');

const sideOrCorner = /\(to\s[^,]*,/;
const direction = /\((?:(\d+)deg|to\s([^,]*))/;

/** Degrees; none for a direction that is no side or corner. */
export function getGradientAngle(gradient: string): number | undefined {
  const [, degrees, side] = direction.exec(gradient) ?? [];
  if (side !== undefined) return DIRECTIONAL_ORIENTATION_ANGLE_MAP[side.trim()];
  return degrees ? Number(degrees) : DEFAULT_LINEAR_GRADIENT_ANGLE;
}

/** The colour of a stop, and its place as it is written: "50%". */
export type GradientColor = readonly [color: string, position: string];

/** Where a stop lies when all are as far apart, from 0 to 1. */
const spread = (index: number, count: number) => (count > 1 ? index / (count - 1) : 0);

/** The stops in their order; none of a text that can't be read. */
export const getGradientColorGroup = (gradient: string): readonly GradientColor[] =>
  parseGradient(gradient.replace(sideOrCorner, '(')).flatMap(({ colorStops }) =>
    colorStops.map(({ length, length2, ...color }, index): GradientColor => {
      const position = length
        ? `${length.value}${length.type}`
        : `${100 * spread(index, colorStops.length)}%`;
      return [write(color as ColorStop), position];
    }),
  );

/** From 0 to 1. A place in points can't be told without the view: such a stop lies as if it had none. */
export const getColorLocations = (group: readonly GradientColor[]): readonly number[] =>
  group.map(([, position], index) => {
    const location = Number(position.replace('%', '')) / 100;
    return Number.isFinite(location) ? location : spread(index, group.length);
  });

/** A gradient taken apart to be changed. */
export interface GradientTree {
  readonly type: GradientNode['type'];
  /** Only a linear gradient has one. */
  readonly orientation?: GradientOrientation;
  readonly colorStops: readonly ColorStop[];
}

const degreesIn = { deg: 1, grad: 0.9, rad: 180 / Math.PI, turn: 360 };

/** Whole degrees, whatever the direction was written in. */
function getOrientation({ orientation }: GradientNode): GradientOrientation | undefined {
  if (!orientation || !('value' in orientation)) return undefined;
  if (orientation.type === 'directional') {
    const value = DIRECTIONAL_ORIENTATION_ANGLE_MAP[orientation.value];
    return { type: 'angular', value };
  }
  if (orientation.type !== 'angular') return undefined;
  const degrees = Math.round(Number(orientation.value) * degreesIn[orientation.unit]);
  const isOneTurn = degrees >= 0 && degrees <= 360;
  return { type: 'angular', value: isOneTurn ? degrees : ((degrees % 360) + 360) % 360 };
}

/** The tree of a gradient, or that of the default one where the text can't be read. */
export function getGradientAstWithDefault(gradient = ''): { readonly gradientAST: GradientTree } {
  const [node] = [gradient, DEFAULT_GRADIENT].flatMap(parseGradient);
  return { gradientAST: { ...node, orientation: getOrientation(node) } };
}

export const serializeGradient = (tree: GradientTree): string => write(tree as GradientNode);
