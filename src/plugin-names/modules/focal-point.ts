export const getExtension = (address = ''): string => address.slice(address.lastIndexOf('.') + 1);

export const fractionToPercentage = (fraction: number): number => Math.round(100 * fraction);

/** In points, before anything is measured. */
export const INITIAL_BOUNDS = { width: 200, height: 170 } as const;
