import { type ColorStop, type GradientNode, parse, stringify } from 'gradient-parser';
import { getColorLocations, getGradientAstWithDefault, getGradientColorGroup } from '@/controls';

export interface GradientStop {
  readonly color: string;
  /** Percent. */
  readonly position: number;
}

/** A gradient taken apart to be changed. */
export interface GradientParts extends Pick<GradientNode, 'type' | 'orientation'> {
  readonly stops: readonly GradientStop[];
}

const standard: GradientParts = {
  type: 'linear-gradient',
  orientation: { type: 'angular', value: '135', unit: 'deg' },
  stops: [
    { color: '#0693e3', position: 0 },
    { color: '#9b51e0', position: 100 },
  ],
};

/** The parts of a gradient, or standard ones for a text that can't be read. */
export function readGradient(text = ''): GradientParts {
  const group = getGradientColorGroup(text);
  if (!group.length) return standard;
  const [{ type, orientation }] = parse(text);
  const places = getColorLocations(group);
  const stops = group.map(([color], index) => ({
    color,
    position: Math.round(places[index] * 100),
  }));
  return { type, orientation, stops };
}

/** In the form that palettes are written in. */
export function writeGradient({ stops, ...gradient }: GradientParts): string {
  const colorStops = stops.map(
    ({ color, position }): ColorStop => ({
      type: 'literal',
      value: color,
      length: { type: '%', value: String(position) },
    }),
  );
  return stringify({ ...gradient, colorStops } as GradientNode).replaceAll(', ', ',');
}

/** Whole degrees; 0 goes up, 90 to the right. */
export const getAngle = (gradient: GradientParts): number =>
  Number(getGradientAstWithDefault(writeGradient(gradient)).gradientAST.orientation?.value ?? 180);

export const setAngle = (gradient: GradientParts, angle: number): GradientParts => ({
  ...gradient,
  orientation: { type: 'angular', value: String(angle), unit: 'deg' },
});

/** Adds a stop in the middle of the widest gap, in the colour before it. */
export function addStop(gradient: GradientParts): GradientParts {
  const { stops } = gradient;
  const gaps = stops.map(({ position }, index) => (stops[index + 1]?.position ?? 100) - position);
  const widest = gaps.indexOf(Math.max(...gaps));
  const { color, position } = stops[widest];
  const added = { color, position: position + Math.round(gaps[widest] / 2) };
  return { ...gradient, stops: stops.toSpliced(widest + 1, 0, added) };
}
