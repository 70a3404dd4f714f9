/** How far a row has been scrolled from where one begins to read. */
export const getDistance = (x: number, _longest: number): number => x;

/** Where it has to be scrolled to for that. */
export const getOffset = (distance: number, _longest: number): number => distance;
