import type { TiledGalleryImage } from './image-address';
import {
  getActiveStyleName,
  isSquareishLayout,
  LAYOUT_COLUMN,
  LAYOUT_STYLES,
  MAX_COLUMNS,
} from './layout-styles';
import {
  dealIntoRows,
  getSquareRows,
  handleRowResize,
  imagesToRatios,
  type RowShape,
  ratiosToColumns,
  ratiosToMosaicRows,
} from './mosaic';
import type { TiledGalleryAttributes } from './saved-form';

type Images = readonly TiledGalleryImage[];

/** Shares of a row in percent, by its columns; nothing for a column that takes what is left. */
export type ColumnWidths = readonly (readonly (number | string | undefined)[])[];

export const defaultColumnsNumber = (images: Images): number =>
  Math.min(MAX_COLUMNS, images.length);

/** How a gallery shows its images. */
export interface GalleryLayout {
  readonly layoutStyle: string | null;
  readonly rows: readonly RowShape[];
}

/** Lays the images out. A number of columns that could show none doesn't count. */
export function layOut(
  images: Images,
  { align, className, columns = 0 }: Partial<TiledGalleryAttributes>,
  getDefaultColumns = defaultColumnsNumber,
): GalleryLayout {
  const layoutStyle = getActiveStyleName(LAYOUT_STYLES, className);
  const count = columns >= 1 ? columns : getDefaultColumns(images);
  const ratios = imagesToRatios(images);
  const getRows = () => {
    if (isSquareishLayout(layoutStyle)) return getSquareRows(images.length, count);
    if (layoutStyle === LAYOUT_COLUMN) return ratiosToColumns(ratios, count);
    return ratiosToMosaicRows(ratios, { isWide: align === 'wide' || align === 'full' });
  };
  return { layoutStyle, rows: getRows() };
}

/** The width of the page for which a phone lays a gallery out, in pixels. */
const nominalWidth = 1000;

/**
 * Whether stored widths are those of the same images on a page of another width. Gutters take more
 * of a narrow one, up to three quarters of a percent.
 */
const isSameRow = (stored: unknown, widths: ColumnWidths[number]): stored is ColumnWidths[number] =>
  Array.isArray(stored) &&
  stored.length === widths.length &&
  widths.every((width, index) => Math.abs(Number(stored[index]) - Number(width)) < 1);

/**
 * The widths of the columns, where images differ in size. Stored ones stay as long as they fit: they were
 * measured on a page, and may look right there alone.
 */
export const getColumnWidths = (
  images: Images,
  rows: readonly RowShape[],
  stored: unknown,
): ColumnWidths =>
  dealIntoRows(images, rows).map((row, index) => {
    const widths = handleRowResize(row, nominalWidth);
    const storedRow = Array.isArray(stored) ? stored[index] : undefined;
    return isSameRow(storedRow, widths) ? storedRow : widths;
  });
