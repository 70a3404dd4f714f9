/**
 * The spot of a picture that stays in sight when it is cropped: shares of its width and height,
 * from 0 to 1. People's own ones are kept as texts with two decimals.
 */
export interface FocalPoint {
  readonly x: number | string;
  readonly y: number | string;
}

export const DEFAULT_FOCAL_POINT: FocalPoint = { x: 0.5, y: 0.5 };

/** Reads the spot that a post holds, which may be anything. */
export function readFocalPoint(stored: Partial<FocalPoint> | null | undefined): FocalPoint {
  const { x, y } = stored ?? {};
  return Number.isFinite(Number(x ?? Number.NaN)) && Number.isFinite(Number(y ?? Number.NaN))
    ? { x: x!, y: y! }
    : DEFAULT_FOCAL_POINT;
}

/** The spot in whole percents, as a background or object position. */
export const mediaPosition = ({ x, y }: FocalPoint = DEFAULT_FOCAL_POINT): string =>
  `${Math.round(Number(x) * 100)}% ${Math.round(Number(y) * 100)}%`;

/** The spot as older posts have it: in percent, with all the digits of the product. */
export const unroundedPosition = ({ x, y }: FocalPoint = DEFAULT_FOCAL_POINT): string =>
  `${Number(x) * 100}% ${Number(y) * 100}%`;
