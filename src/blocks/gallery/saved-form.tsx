import { clsx } from 'clsx';
import {
  type AttributeSchema,
  type Attributes,
  type AttributesOf,
  type BlockMetadata,
  getBlockProps,
  InnerBlocksContent,
  type Save,
  type SaveProps,
  serialize,
} from '@/content';
import { RawHTML } from '@/platform';
import type { SupportAttributes } from '@/styles';
import { Caption, captionClass } from '../shared/figure';
import {
  getImageDestination,
  LINK_DESTINATION_ATTACHMENT_QZ_CORE,
  LINK_DESTINATION_MEDIA_QZ_CORE,
} from './link-destinations';
import { isGalleryV2Enabled } from './mode';
import { type GalleryItem, getImageBlock, type LinkWords, saveOwnImages } from './own-images';

const fromImage = (attribute: string) =>
  ({
    type: 'string',
    source: 'attribute',
    selector: 'img',
    attribute,
  }) as const;

/** What a gallery keeps of each picture when it has no image blocks. */
export const itemAttributes = {
  url: fromImage('src'),
  fullUrl: fromImage('data-full-url'),
  link: fromImage('data-link'),
  alt: { ...fromImage('alt'), default: '' },
  id: fromImage('data-id'),
  caption: { type: 'string', source: 'html', selector: '.blocks-gallery-item__caption' },
} as const satisfies AttributeSchema;

export const metadata = {
  apiVersion: 2,
  name: 'core/gallery',
  title: 'Gallery',
  category: 'media',
  description: 'Display multiple images in a rich gallery.',
  keywords: ['images', 'photos'],
  textdomain: 'default',
  attributes: {
    // These two are empty in a gallery of image blocks.
    images: {
      type: 'array',
      default: [],
      source: 'query',
      selector: '.blocks-gallery-item',
      query: itemAttributes,
    },
    ids: { type: 'array', items: { type: 'number' }, default: [] },
    shortCodeTransforms: { type: 'array', default: [], items: { type: 'object' } },
    columns: { type: 'number', minimum: 1, maximum: 8 },
    caption: { type: 'string', source: 'html', selector: '.blocks-gallery-caption' },
    imageCrop: { type: 'boolean', default: true },
    fixedHeight: { type: 'boolean', default: true },
    linkTarget: { type: 'string' },
    linkTo: { type: 'string' },
    sizeSlug: { type: 'string', default: 'large' },
    allowResize: { type: 'boolean', default: false },
  },
  providesContext: {
    allowResize: 'allowResize',
    imageCrop: 'imageCrop',
    fixedHeight: 'fixedHeight',
  },
  supports: {
    anchor: true,
    align: true,
    html: false,
    units: ['px', 'em', 'rem', 'vh', 'vw'],
    spacing: {
      margin: true,
      padding: true,
      blockGap: ['horizontal', 'vertical'],
      __experimentalSkipSerialization: ['blockGap'],
      __experimentalDefaultControls: { blockGap: true },
    },
    color: { text: false, background: true, gradients: true },
    __experimentalLayout: {
      allowSwitching: false,
      allowInheriting: false,
      allowEditing: false,
      default: { type: 'flex' },
    },
  },
  example: {
    attributes: { columns: 2 },
    innerBlocks: ['harbour', 'lighthouse'].map((picture) => ({
      name: 'core/image',
      attributes: { url: `https://corvana.example/examples/${picture}.jpg` },
    })),
  },
} satisfies BlockMetadata;

export type GalleryAttributes = AttributesOf<typeof metadata.attributes> & SupportAttributes;

export const linkWords: LinkWords = [
  LINK_DESTINATION_MEDIA_QZ_CORE,
  LINK_DESTINATION_ATTACHMENT_QZ_CORE,
];

export const saveWithOwnImages = saveOwnImages(linkWords, captionClass);

/** The pictures that a gallery has kept itself, written as image blocks. */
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
 * Saves a gallery. The host chooses the form, but pictures are never dropped for it: a gallery with
 * image blocks keeps them. One with pictures of its own is written with image blocks where the host
 * wants these, so that reading takes it for an old one and converts it.
 */
export const save: Save<GalleryAttributes> = (props) =>
  props.innerBlocks.length || isGalleryV2Enabled()
    ? saveImageBlocks(props, captionClass)
    : saveWithOwnImages(props);
