/** The spot of a picture that stays in sight: shares of its width and height from 0 to 1. */
export interface FocalPoint {
  readonly x: number;
  readonly y: number;
}

export const DEFAULT_FOCAL_POINT: FocalPoint = { x: 0.5, y: 0.5 };

/** In whole percents, as a background or object position. */
export const mediaPosition = ({ x, y }: FocalPoint = DEFAULT_FOCAL_POINT): string =>
  `${Math.round(x * 100)}% ${Math.round(y * 100)}%`;

/** As older posts have it: whatever digits the product of two fractions has. */
export const unroundedPosition = ({ x, y }: FocalPoint = DEFAULT_FOCAL_POINT): string =>
  `${x * 100}% ${y * 100}%`;
