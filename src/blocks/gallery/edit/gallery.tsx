import type { EditProps } from '@/canvas';
import { blockEditorStore } from '@/document';
import { useSelect } from '@/platform';
import { isGalleryV2Enabled } from '../mode';
import type { GalleryAttributes } from '../saved-form';
import { ImageBlocksGallery } from './image-blocks-gallery';
import { LegacyGalleryEdit } from './legacy-gallery';

/** Whether the gallery keeps its pictures itself, or will do so. */
export function useHasOwnImages({ clientId, attributes }: EditProps<GalleryAttributes>): boolean {
  const hasBlocks = useSelect(
    (select) => select(blockEditorStore).getBlockCount(clientId) > 0,
    [clientId],
  );
  return !hasBlocks && (attributes.images?.length > 0 || !isGalleryV2Enabled());
}

/**
 * A gallery, in one of two forms. The host chooses that of new ones; one with pictures is edited in
 * the form that it has.
 */
export const GalleryEdit = (props: EditProps<GalleryAttributes>) =>
  useHasOwnImages(props) ? <LegacyGalleryEdit {...props} /> : <ImageBlocksGallery {...props} />;
