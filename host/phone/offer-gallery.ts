import { VANTREL_DATA_PATH, type VantrelData } from '@/vantrel';

/**
 * Has the editor show tiled galleries, for which no phone is ready yet: the editor keeps what it knows
 * of the site in a record that others may change.
 */
export function offerTiledGallery(): void {
  let data: VantrelData | undefined;
  Object.defineProperty(globalThis, VANTREL_DATA_PATH, {
    get: () => data,
    set(given?: VantrelData) {
      const available = { 'tiled-gallery': { available: true } };
      data = given && {
        ...given,
        available_blocks: { ...given.available_blocks, ...available },
      };
    },
  });
}
