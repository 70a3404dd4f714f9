import { isRTL } from '@/platform';

// Android always counts from the left, also where a row starts on the right.
export const getDistance = (x: number, longest: number): number => (isRTL() ? longest - x : x);

export const getOffset = getDistance;
