import type { Border } from '@/styles/supports/border-sides';

export const isCompleteBorder = (border?: Border): boolean =>
  ['color', 'style', 'width'].every((member) => member in Object(border));

export const createCSSUnitValue = (value: string | number, unit: string): string =>
  `${value}${unit}`;
