import type { Attributes } from '@/content';

const defaultMaximum = 3;

export const defaultColumnsNumber = (imageCount = 0): number =>
  imageCount ? Math.min(defaultMaximum, imageCount) : defaultMaximum;

/** The same for a gallery that keeps its pictures itself; none without pictures. */
export const defaultColumnsNumberV1 = ({ images }: Attributes): number =>
  Math.min(defaultMaximum, images?.length ?? 0);

/** How many columns fit a window; a gallery keeps more than are shown. */
export const getShownColumns = (columns: number, isNarrow: boolean): number =>
  Math.max(1, Math.min(columns, isNarrow ? 2 : 4));
