import { isRTL } from '@/platform';

// A browser counts down where one reads from right to left.
export const getDistance = (x: number, _longest: number): number => Math.abs(x);

export const getOffset = (distance: number, _longest: number): number =>
  isRTL() ? -distance : distance;
