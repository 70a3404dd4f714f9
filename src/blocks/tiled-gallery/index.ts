/*
 * Describes the tiled gallery block to the editor: what it can be made from and turned into, what
 * it derives from the image blocks inside it, and how a file in it is replaced. Its pictures may
 * stand in the images attribute or in inner blocks, and the conversions out of a gallery read both
 * through getImages. Conversions into a gallery meet in toGallery. When inner blocks change, their
 * ids and column widths are worked out again from the layout, while the file list works on the
 * images attribute alone.
 */
import { partition } from 'es-toolkit';
import {
  type Attributes,
  type Block,
  type BlockDefinition,
  type BlockTransforms,
  createBlock,
} from '@/content';
import { getIconColor } from '@/vantrel';
import type { MediaRecord } from '../shared/picked-media';
import { readWholeNumber } from '../shared/whole-number';
import { deprecated } from './deprecated';
import type { TiledGalleryImage } from './image-address';
import { getColumnWidths, layOut } from './layout';
import { isSquareishLayout } from './layout-styles';
import { attributes, getImages, metadata, save, type TiledGalleryAttributes } from './saved-form';

const { name } = metadata;

const isOnSite = ({ id, url }: Attributes) => Boolean(id && url);

/** Makes a gallery of those pictures that the site has. */
function toGallery(pictures: readonly Attributes[]): Block {
  // Width and height are not copied, so the layout takes these pictures for squares until their
  // sizes are known.
  const images = pictures
    .filter(isOnSite)
    .map(({ id, url, link, alt }) => ({ id, url, link, alt }));
  return createBlock(name, { images, ids: images.map(({ id }) => id) });
}

const transforms: BlockTransforms<TiledGalleryAttributes> = {
  from: [
    {
      type: 'block',
      isMultiBlock: true,
      blocks: ['core/image'],
      isMatch: (pictures) => pictures.some(isOnSite),
      transform: toGallery,
    },
    {
      type: 'block',
      blocks: ['core/gallery', 'vantrel/slideshow'],
      transform({ images = [] }, innerBlocks) {
        const [pictures, others] = partition(innerBlocks, (block) => block.name === 'core/image');
        // The images attribute counts only when there are no inner blocks at all. If there are
        // some but none is a picture, the gallery is empty and the other blocks still follow it.
        const found = innerBlocks.length ? pictures.map(({ attributes }) => attributes) : images;
        return [toGallery(found), ...others];
      },
    },
  ],
  to: [
    {
      type: 'block',
      blocks: ['core/gallery'],
      transform(attributes, innerBlocks) {
        const images = getImages(attributes, innerBlocks);
        const { columns, linkTo } = attributes;
        // Ids go out as text within images and as numbers in ids.
        return createBlock('core/gallery', {
          images: images.map(({ id, url, link, alt }) => ({ id: id?.toString(), url, link, alt })),
          ids: getIds(images),
          columns,
          linkTo,
          imageCrop: true,
        });
      },
    },
    {
      type: 'block',
      blocks: ['core/image'],
      transform(attributes, innerBlocks) {
        const images = getImages(attributes, innerBlocks);
        // An empty gallery becomes one empty image block, not an empty list of blocks.
        if (!images.length) return createBlock('core/image');
        return images.map(({ id, url, alt }) =>
          createBlock('core/image', { align: attributes.align, id: readWholeNumber(id), url, alt }),
        );
      },
    },
  ],
};

/**
 * An id that gives no number leaves null in its place, so that ids keeps the length and order of
 * images.
 */
const getIds = (images: readonly TiledGalleryImage[]) =>
  images.map(({ id }) => readWholeNumber(id) ?? null);

/** What the site knows of a picture, for the layout and for the link to the picture's own page. */
function describeImage(record: MediaRecord, { alt }: Attributes): Attributes {
  const { width, height } = record.media_details ?? {};
  // An alt text that the picture has already wins; an empty one gives way to the site's.
  return { width, height, link: record.link, alt: alt || record.alt_text };
}

export const tiledGallery: BlockDefinition<TiledGalleryAttributes> = {
  name,
  metadata,
  settings: {
    // As a getter it asks for the colour at each read, not once when the module loads.
    get icon() {
      return { src: 'tiles', foreground: getIconColor() ?? undefined };
    },
    save,
    deprecated,
    transforms,
    describeInnerBlocks(gallery, innerBlocks) {
      // Nobody has looked at it yet, or it has been emptied.
      if (!innerBlocks.length)
        return gallery.images.length
          ? {}
          : { ids: attributes.ids.default, columnWidths: attributes.columnWidths.default };
      const images = getImages(gallery, innerBlocks);
      const { layoutStyle, rows } = layOut(images, gallery);
      // In the default layout two square images make one row of 50.00000 and 50.00000. Stored
      // widths of 50.4 and 49.6 are each less than 1 away, so they stay.
      return {
        ids: getIds(images),
        // Other editors save the widths that stand here, and don't know a gallery with other ones.
        ...(!isSquareishLayout(layoutStyle) && {
          columnWidths: getColumnWidths(images, rows, gallery.columnWidths),
        }),
      };
    },
    files: {
      // As long as nobody has looked at a gallery that was saved during an upload.
      hasTextIds: true,
      list: ({ images }) => images,
      // Images are compared by identity: file must be the very object that list gave out, and
      // another entry with equal values is left alone. Without a url the entry is removed.
      replace: (file, { id, url }, { images }) => ({
        images: url
          ? images.map((image) => (image === file ? { ...image, id: id && `${id}`, url } : image))
          : images.filter((image) => image !== file),
      }),
      describeInner: describeImage,
    },
  },
};
