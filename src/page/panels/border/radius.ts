import { maxBy } from 'es-toolkit';
import { parseQuantityAndUnitFromRawValue } from '@/controls';

export const corners = ['topLeft', 'topRight', 'bottomLeft', 'bottomRight'] as const;
export type Corner = (typeof corners)[number];

export type CornerRadii = Partial<Readonly<Record<Corner, string>>>;
/** One length for all corners, or one for each. */
export type Radius = string | CornerRadii;

/** The units that were chosen last, also where there is no number yet; `flat` is that of one length for all. */
export type SelectedUnits = Partial<Readonly<Record<Corner | 'flat', string>>>;

const getUnit = (length: string | undefined) => parseQuantityAndUnitFromRawValue(length)[1];

export const getSelectedUnits = (radius: Radius | undefined): SelectedUnits =>
  typeof radius === 'string'
    ? { flat: getUnit(radius) }
    : Object.fromEntries(corners.map((corner) => [corner, getUnit(radius?.[corner])]));

/** The most frequent item, the first one among equals. */
export const mode = <Item>(list: readonly Item[]): Item | undefined =>
  maxBy([...list], (item) => list.filter((other) => other === item).length);

export function getAllUnit({ flat, ...units }: SelectedUnits = {}): string {
  return flat || mode(Object.values(units).filter(Boolean)) || 'px';
}

/** What all corners have in common. Only their numbers have to be the same. */
export function getAllValue(radius: Radius = {}): string | undefined {
  if (typeof radius === 'string') return radius;
  const lengths = corners.map((corner) => parseQuantityAndUnitFromRawValue(radius[corner]));
  const [number] = lengths[0] ?? [];
  if (number === undefined || lengths.some(([other]) => other !== number)) return undefined;
  return `${number}${mode(lengths.map(([, unit = '']) => unit))}`;
}

export const hasDefinedValues = (radius: Radius | undefined): boolean =>
  typeof radius === 'object'
    ? Object.values(radius).some((length) => (length ?? '') !== '')
    : Boolean(radius);

export const hasMixedValues = (radius: Radius = {}): boolean =>
  typeof radius !== 'string' && Number.isNaN(Number.parseFloat(getAllValue(radius) ?? ''));
