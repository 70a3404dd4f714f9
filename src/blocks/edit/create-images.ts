import { getPickedImageAttributes, isBlobURL, type MediaItem } from '@/blocks';
import { type Block, createBlock } from '@/content';
import { blockEditorStore } from '@/document';
import { addMedia } from '@/media';
import { noticesStore } from '@/notices';
import { __, type Registry } from '@/platform';

/** The host was asked for pictures, and needn't say that it gives one. */
const isImage = ({ type = 'image', url }: MediaItem): boolean =>
  isBlobURL(url) || type.startsWith('image');

/** Says so when somebody picks something else than pictures for a gallery. */
export function checkImages({ dispatch }: Registry, picked: readonly MediaItem[]): void {
  if (!picked.every(isImage))
    dispatch(noticesStore).createErrorNotice(
      __('If uploading to a gallery all files need to be image formats'),
      { id: 'gallery-upload-invalid-file' },
    );
}

/** Makes image blocks of picked pictures, but for those that the gallery has already. */
export function createImages(
  registry: Registry,
  galleryId: string,
  picked: readonly MediaItem[],
): readonly Block[] {
  checkImages(registry, picked);
  const present = registry
    .select(blockEditorStore)
    .getBlocks(galleryId)
    .map((block): MediaItem => block.attributes);
  return addMedia(present, picked)
    .slice(present.length)
    .map((file) => createBlock('core/image', getPickedImageAttributes(file, {}, undefined)));
}
