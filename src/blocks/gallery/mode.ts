import { forgetWrittenBlocks } from '@/content';

/** Shared with the host's own code, which may have made it before. */
interface SharedRecord {
  galleryBlockV2Enabled?: unknown;
}
const shared = globalThis as { qz?: SharedRecord };

/**
 * Whether galleries are made of image blocks, else they keep their pictures in a list of their own.
 * They are until the host says otherwise.
 */
export const isGalleryV2Enabled = (): boolean => shared.qz?.galleryBlockV2Enabled !== false;

/** Saves depend on it, so it is changed here alone. */
export function setGalleryV2Enabled(isEnabled: boolean): void {
  shared.qz ??= {};
  shared.qz.galleryBlockV2Enabled = isEnabled;
  forgetWrittenBlocks();
}
