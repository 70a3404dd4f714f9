import type { Attributes, Block } from '@/content';
import { addFilter } from '@/platform';
import { type GalleryItem, getImageBlock, toInteger } from './gallery-item';
import { isGalleryV2Enabled } from './mode';

/** Plug-ins that know galleries only as lists of pictures make such; they get image blocks. */
function completeGallery(block: Block): Block {
  const { images, ids, ...attributes } = block.attributes;
  if (!isGalleryV2Enabled() || block.name !== 'core/gallery' || !images?.length) return block;
  const { sizeSlug, linkTo } = attributes;
  const innerBlocks = images.map((image: GalleryItem) => getImageBlock(image, sizeSlug, linkTo));
  return { ...block, attributes, innerBlocks };
}

/** And they find the list in the gallery that their block is made from. */
function listImages(block: Block, source: Block | readonly Block[]): Block {
  if (block.name.includes('core/')) return block;
  const gallery = [source]
    .flat()
    .find(
      ({ name, attributes, innerBlocks }) =>
        name === 'core/gallery' && innerBlocks.length && !attributes.images?.length,
    );
  if (gallery) {
    const images = gallery.innerBlocks.map(({ attributes: { url, id, alt } }) => ({
      url,
      id: toInteger(id) ?? null,
      alt,
    }));
    // A copy that the transform was given; the post's own block has another record.
    Object.assign(gallery.attributes as Attributes, { images, ids: images.map(({ id }) => id) });
  }
  return block;
}

const hook = 'blocks.switchToBlockType.transformedBlock';
addFilter(hook, 'core/gallery/update-third-party-transform-to', completeGallery);
addFilter(hook, 'core/gallery/update-third-party-transform-from', listImages);
