import { isOnPhone } from '@/blocks';
import type { Block } from '@/content';
import { blockEditorStore } from '@/document';
import { describeFiles } from '@/media';
import { createPostMemory, type Registry } from '@/platform';
import { fetchMediaRecords } from './image-records';

/** The galleries and images that have been looked at: scrolling back to them changes nothing. */
const seen = createPostMemory<string>();

function isFirstLook(clientId: string): boolean {
  const isNew = !seen.has(clientId);
  seen.set(clientId, true);
  return isNew;
}

/** The images that have come into a gallery since it was last looked at, and that the site has. */
export function findAddedImages(registry: Registry, galleryId: string): readonly Block[] {
  const { originalContent, innerBlocks } = registry.select(blockEditorStore).getBlock(galleryId)!;
  const isOpened = isFirstLook(galleryId) && originalContent !== undefined;
  const added = innerBlocks.filter(({ clientId }) => isFirstLook(clientId));
  // When a post is opened, nothing changes, not even images of an older form, which no post has
  // held as blocks yet.
  if (isOpened) return [];
  return added.filter(({ attributes: { id, url } }) => id && !isOnPhone(url));
}

/** Changes images of a gallery by what the site tells of them. */
export async function describeImages(registry: Registry, images: readonly Block[]): Promise<void> {
  await fetchMediaRecords(
    registry,
    images.map(({ attributes }) => attributes.id),
  );
  for (const { clientId } of images) describeFiles(registry, clientId);
}

/**
 * Has images that come into a gallery while it is edited take over its settings. An image from the
 * phone does so when it has been uploaded.
 */
export const adoptImages = (registry: Registry, galleryId: string): Promise<void> =>
  describeImages(
    registry,
    findAddedImages(registry, galleryId).filter(
      ({ originalContent }) => originalContent === undefined,
    ),
  );
