import { forgetWrittenBlocks } from '@/content';

/** A record that the host's own code may have made before. */
interface SharedRecord {
  galleryBlockV2Enabled?: unknown;
}

const shared = globalThis as { qz?: SharedRecord };

/**
 * Whether galleries are made of image blocks. If the host says no, they keep their pictures in a
 * list of their own.
 */
export const isGalleryV2Enabled = (): boolean => shared.qz?.galleryBlockV2Enabled !== false;

/**
 * Sets whether galleries are made of image blocks. Every change has to go through this: galleries
 * that have been written already are written anew.
 */
export function setGalleryV2Enabled(isEnabled: boolean): void {
  shared.qz ??= {};
  shared.qz.galleryBlockV2Enabled = isEnabled;
  forgetWrittenBlocks();
}
