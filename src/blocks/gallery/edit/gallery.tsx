import type { EditProps } from '@/canvas';
import { blockEditorStore } from '@/document';
import { useSelect } from '@/platform';
import { isGalleryV2Enabled } from '../mode';
import type { GalleryAttributes } from '../saved-form';
import { ImageBlocksGallery } from './image-blocks-gallery';
import { OwnImagesGallery } from './own-images-gallery';

/**
 * A gallery, in one of two forms. The host chooses that of new ones; one with pictures is edited in
 * the form that it has.
 */
export function GalleryEdit(props: EditProps<GalleryAttributes>) {
  const { clientId, attributes } = props;
  const hasBlocks = useSelect(
    (select) => select(blockEditorStore).getBlockCount(clientId) > 0,
    [clientId],
  );
  const hasOwnImages = !hasBlocks && (attributes.images?.length > 0 || !isGalleryV2Enabled());
  return hasOwnImages ? <OwnImagesGallery {...props} /> : <ImageBlocksGallery {...props} />;
}
