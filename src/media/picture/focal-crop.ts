import type { ImageStyle } from 'react-native';
import { DEFAULT_FOCAL_POINT, type FocalPoint } from '@/blocks';

interface Size {
  readonly width: number;
  readonly height: number;
}

export const IMAGE_DEFAULT_FOCAL_POINT = DEFAULT_FOCAL_POINT;

/**
 * How far a picture that is longer than its box has to be moved for a spot to be in the middle, with
 * no gap at either end.
 */
function getOffset(ratio: number, box: number, natural: number, spot: number): number {
  const half = Math.floor(box / 2);
  const length = Math.floor(natural / ratio);
  const place = Math.floor(spot * length);
  const gap = Math.max(0, box - half - (length - place));
  return Math.min(0, half - place + gap);
}

/** Fills a box with a picture, around the spot that has to stay in sight. */
export function getImageWithFocalPointStyles(
  focalPoint?: FocalPoint,
  box?: Size,
  picture?: Size,
): ImageStyle {
  if (!focalPoint || !box || !picture) return {};
  const widthRatio = picture.width / box.width;
  const heightRatio = picture.height / box.height;
  const resizeMode = 'stretch';
  if (widthRatio > heightRatio) {
    const left = getOffset(heightRatio, box.width, picture.width, Number(focalPoint.x));
    return { resizeMode, width: undefined, left };
  }
  if (widthRatio < heightRatio) {
    const top = getOffset(widthRatio, box.height, picture.height, Number(focalPoint.y));
    return { resizeMode, height: undefined, top };
  }
  return { resizeMode };
}
