import { clsx } from 'clsx';
import {
  type Attributes,
  getBlockProps,
  InnerBlocksContent,
  type Save,
  type SaveProps,
  serialize,
} from '@/content';
import { RawHTML } from '@/platform';
import { Caption, captionClass } from '../shared/caption';
import { type GalleryItem, getImageBlock } from './gallery-item';
import {
  getImageDestination,
  LINK_DESTINATION_ATTACHMENT_QZ_CORE,
  LINK_DESTINATION_MEDIA_QZ_CORE,
} from './link-destinations';
import { isGalleryV2Enabled } from './mode';
import { type LinkWords, saveOwnImages } from './save-own-images';

export const linkWords: LinkWords = [
  LINK_DESTINATION_MEDIA_QZ_CORE,
  LINK_DESTINATION_ATTACHMENT_QZ_CORE,
];

export const saveWithOwnImages = saveOwnImages(linkWords, captionClass);

/** Image blocks for pictures that the gallery still keeps itself. */
const Images = ({ images, sizeSlug, linkTo }: Attributes) => {
  const destination = getImageDestination(linkTo || 'none');
  const blocks = images.map((image: GalleryItem) => getImageBlock(image, sizeSlug, destination));
  return <RawHTML>{serialize(blocks, { isInnerBlocks: true })}</RawHTML>;
};

export const saveImageBlocks = (
  { attributes, innerBlocks }: SaveProps,
  elementClass: string | undefined,
) => {
  const { columns, imageCrop, images, caption } = attributes;
  const className = clsx(
    'has-nested-images',
    `columns-${columns ?? 'default'}`,
    imageCrop && 'is-cropped',
  );
  return (
    <figure {...getBlockProps({ className })}>
      {innerBlocks.length || !images?.length ? <InnerBlocksContent /> : <Images {...attributes} />}
      <Caption value={caption} className={clsx('blocks-gallery-caption', elementClass)} />
    </figure>
  );
};

/**
 * The host decides in which form galleries are written, but no form may drop the pictures that the
 * gallery has. Pictures of its own are written as image blocks where those are wanted, so that an
 * old gallery doesn't pass for a current one.
 */
export const save: Save = (props) =>
  props.innerBlocks.length || isGalleryV2Enabled()
    ? saveImageBlocks(props, captionClass)
    : saveWithOwnImages(props);
