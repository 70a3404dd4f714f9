import { type FocalPoint, mediaPosition } from '../shared/focal-point';

/** The style of a column that its image fills. */
export const imageFillStyles = (
  url: string | undefined,
  focalPoint?: FocalPoint,
  toPosition = mediaPosition,
) =>
  url
    ? { backgroundImage: `url(${url})`, backgroundPosition: toPosition(focalPoint ?? undefined) }
    : {};
