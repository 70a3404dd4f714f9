import { blockEditorStore } from '@/document';
import { describeFiles, isOnPhone } from '@/media';
import type { Registry } from '@/platform';
import { fetchMediaRecords } from './image-records';

/** The galleries and images that have been looked at: scrolling back to them changes nothing. */
const seen = new Set<string>();

function isFirstLook(clientId: string): boolean {
  const isNew = !seen.has(clientId);
  seen.add(clientId);
  return isNew;
}

/**
 * Has images that come into a gallery while it is edited take over its settings. An image from the
 * phone does so when it has been uploaded.
 */
export async function adoptImages(registry: Registry, galleryId: string): Promise<void> {
  const { getBlock } = registry.select(blockEditorStore);
  const { originalContent, innerBlocks } = getBlock(galleryId)!;
  const isOpened = isFirstLook(galleryId) && originalContent !== undefined;
  const added = innerBlocks.filter(({ clientId }) => isFirstLook(clientId));
  // When a post is opened, nothing changes, not even images of an older form, which no post has
  // held as blocks yet.
  if (isOpened) return;
  const onSite = added.filter(
    ({ originalContent, attributes: { id, url } }) =>
      originalContent === undefined && id && !isOnPhone(url),
  );
  await fetchMediaRecords(
    registry,
    onSite.map(({ attributes }) => attributes.id),
  );
  for (const { clientId } of onSite) describeFiles(registry, clientId);
}
