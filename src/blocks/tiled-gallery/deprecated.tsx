import { omit } from 'es-toolkit';
import { type BlockDeprecation, getStoredMarkup } from '@/content';
import { __, parseHTML, sprintf } from '@/platform';
import {
  getCopy,
  getCopyWithoutPlan,
  isLocal,
  isOnLocalhost,
  type TiledGalleryImage,
} from './image-address';
import type { ColumnWidths } from './layout';
import {
  attributes,
  type GalleryForm,
  latestForm,
  metadata,
  saveAs,
  type TiledGalleryAttributes,
} from './saved-form';

const { align, customClassName, html } = metadata.supports;
const supports = { align, customClassName, html };

const older: GalleryForm = {
  getDefaultColumns: (images) => Math.min(3, images.length),
  getAddress(image, layoutStyle) {
    const { url, width, height } = image;
    if (!(url && Number(width) && Number(height))) return undefined;
    return isOnLocalhost(url) || isLocal(url) ? url : getCopy(image, layoutStyle);
  },
  hasLinks: true,
  hasFilters: true,
  hasRoundedCorners: true,
};

/** Rounds the stored widths, which may be texts; what is no number goes. */
const roundWidths = (stored: readonly unknown[], factor: number): ColumnWidths =>
  stored.map((row) =>
    (Array.isArray(row) ? row : []).map((width) => {
      const rounded = Math.round(Number(width) * factor) / factor;
      return Number.isFinite(rounded) ? rounded : undefined;
    }),
  );

function getOldestAddress(image: TiledGalleryImage, layoutStyle: string | null) {
  const { url } = image;
  return !url || isOnLocalhost(url) ? url || undefined : getCopyWithoutPlan(image, layoutStyle);
}

/** The labels as they were stored, in whichever language that was; new ones in that of today. */
function getLabels(count: number): readonly string[] {
  const images = parseHTML(getStoredMarkup() ?? '').querySelectorAll('.tiled-gallery__item img');
  return Array.from(
    { length: count },
    (_, index) =>
      images[index]?.getAttribute('aria-label') ??
      sprintf(__('image %1$d of %2$d in gallery', 'vantrel'), index + 1, count),
  );
}

export const deprecated: readonly BlockDeprecation<TiledGalleryAttributes>[] = [
  {
    attributes,
    supports: metadata.supports,
    save: saveAs({ ...older, ...latestForm }),
  },
  {
    attributes: omit(attributes, ['imageCrop']),
    supports,
    save: saveAs({
      ...older,
      getColumnWidths: (_images, _rows, stored) => roundWidths(stored as readonly unknown[], 1e12),
    }),
    migrate: (attributes) =>
      attributes.columnWidths.length
        ? { ...attributes, columnWidths: roundWidths(attributes.columnWidths, 1e5) }
        : attributes,
  },
  {
    attributes: omit(attributes, ['imageCrop', 'columnWidths']),
    supports,
    save: saveAs(older),
  },
  {
    attributes: omit(attributes, ['imageCrop', 'columnWidths', 'imageFilter', 'roundedCorners']),
    supports,
    save: saveAs({
      getDefaultColumns: older.getDefaultColumns,
      getAddress: getOldestAddress,
      getLabels,
      hasLinks: true,
    }),
  },
];
