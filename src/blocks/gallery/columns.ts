import type { GalleryAttributes } from './saved-form';

const defaultMaximum = 3;

export const defaultColumnsNumber = (imageCount = 0): number =>
  imageCount ? Math.min(defaultMaximum, imageCount) : defaultMaximum;

/** The same for a gallery that keeps its pictures itself, and 0 for one without pictures. */
export const defaultColumnsNumberV1 = ({ images }: Partial<GalleryAttributes>): number =>
  Math.min(defaultMaximum, images?.length ?? 0);

/** A phone has no room for all the columns that a page may have. */
export const getShownColumns = (columns: number, isNarrow: boolean): number =>
  Math.max(1, Math.min(columns, isNarrow ? 2 : 4));
