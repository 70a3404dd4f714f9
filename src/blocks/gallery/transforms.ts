import { pick } from 'es-toolkit';
import {
  type Attributes,
  type Block,
  type BlockTransforms,
  createBlock,
  type ShortcodeAttributes,
} from '@/content';
import { createBlobURL } from '../shared/blob-urls';
import { type GalleryItem, getImageBlock, toInteger } from './gallery-item';
import { getImageDestination } from './link-destinations';
import { isGalleryV2Enabled } from './mode';

const name = 'core/gallery';
const imageName = 'core/image';

/** What all of the images say alike. */
const getShared = (images: readonly Attributes[], key: 'align' | 'sizeSlug') =>
  images.every((image) => image[key] === images[0]?.[key]) ? images[0]?.[key] : undefined;

function fromImages(images: readonly Attributes[]): Block {
  const shared = { align: getShared(images, 'align'), sizeSlug: getShared(images, 'sizeSlug') };
  const present = images.filter(({ url }) => url);
  if (isGalleryV2Enabled()) {
    const toBlock = (attributes: Attributes) =>
      createBlock(imageName, { ...attributes, width: undefined, height: undefined });
    return createBlock(name, shared, present.map(toBlock));
  }
  return createBlock(name, {
    ...shared,
    ids: present.map(({ id }) => id ?? null),
    images: present.map(({ id, url, alt, caption }) => ({ id: id?.toString(), url, alt, caption })),
  });
}

function fromShortcode({ named }: ShortcodeAttributes): Block {
  const ids = (named.ids ?? '').split(',').map(toInteger);
  return createBlock(
    name,
    {
      columns: toInteger(named.columns) ?? 3,
      linkTo: /^(?:post|file)$/.test(named.link ?? '') ? getImageDestination(named.link) : 'none',
    },
    ids.filter((id) => id !== undefined).map((id) => createBlock(imageName, { id })),
  );
}

function fromFiles(files: readonly File[]): Block {
  const images = files.map((file) => ({ url: createBlobURL(file) }));
  return isGalleryV2Enabled()
    ? createBlock(
        name,
        {},
        images.map((image) => createBlock(imageName, image)),
      )
    : createBlock(name, { images });
}

const ownAttributes =
  'url alt caption title href rel linkClass id sizeSlug linkDestination linkTarget anchor className'.split(
    ' ',
  );

function toImages(
  { align, sizeSlug, linkTo, images = [], caption }: Attributes,
  innerBlocks: readonly Block[],
): readonly Block[] {
  const found: readonly Attributes[] = innerBlocks.length
    ? innerBlocks.map(({ attributes }) => pick(attributes, ownAttributes))
    : images.map((image: GalleryItem) => getImageBlock(image, sizeSlug, linkTo).attributes);
  return [
    ...(found.length ? found : [{}]).map((image) => createBlock(imageName, { ...image, align })),
    // What is said of all pictures is no single one's caption.
    ...(caption ? [createBlock('core/paragraph', { content: caption })] : []),
  ];
}

export const transforms: BlockTransforms = {
  from: [
    { type: 'block', isMultiBlock: true, blocks: [imageName], transform: fromImages },
    {
      type: 'shortcode',
      tag: 'gallery',
      isMatch: ({ named }: ShortcodeAttributes) => named.ids !== undefined,
      transform: fromShortcode,
    },
    {
      type: 'files',
      // Before the image, which takes any number of pictures.
      priority: 1,
      isMatch: (files: readonly File[]) =>
        files.length !== 1 && files.every((file) => file.type.startsWith('image/')),
      transform: fromFiles,
    },
  ],
  to: [{ type: 'block', blocks: [imageName], transform: toImages }],
};
