import { clsx } from 'clsx';
import {
  type Attributes,
  type Block,
  createBlock,
  getBlockProps,
  type KeptFiles,
  type Save,
} from '@/content';
import { Caption } from '../shared/figure';
import { findSizeURL, type MediaItem } from '../shared/picked-media';
import { defaultColumnsNumberV1 } from './columns';
import { getHrefAndDestination } from './link-destinations';
import type { GalleryAttributes } from './saved-form';

/** A picture in a gallery that is not made of image blocks. */
export interface GalleryItem {
  readonly url?: string;
  /** The file in its full size. */
  readonly fullUrl?: string;
  /** The page that shows the picture alone. */
  readonly link?: string;
  readonly alt?: string;
  /** The number in the media library, as text. */
  readonly id?: string;
  readonly caption?: string;
}

/** The whole number that a text begins with. */
export function toInteger(text: string | number | undefined): number | undefined {
  const number = Number.parseInt(String(text), 10);
  return Number.isNaN(number) ? undefined : number;
}

/** The image block for a picture of such a gallery. */
export const getImageBlock = (image: GalleryItem, sizeSlug?: string, linkTo?: string): Block =>
  createBlock('core/image', {
    id: toInteger(image.id),
    url: image.url,
    alt: image.alt,
    caption: image.caption,
    sizeSlug,
    ...getHrefAndDestination({ ...image, source_url: image.fullUrl }, linkTo),
  });

/**
 * What changes in such a gallery with its list of pictures: `ids` always matches the list, and
 * there are no more columns than pictures.
 */
export const getImagesChange = (
  images: readonly GalleryItem[],
  { columns }: Partial<GalleryAttributes>,
): Partial<GalleryAttributes> => ({
  images,
  // Null for a picture that isn't in the media library: posts have always had that.
  ids: images.map(({ id }) => toInteger(id) ?? null) as number[],
  columns: columns ? Math.min(columns, images.length) || undefined : columns,
});

/** Image blocks in a gallery keep their files themselves. */
export const ownImages: KeptFiles<GalleryAttributes> = {
  hasTextIds: true,
  list: ({ images }) => images,
  replace(file, { id, url }, attributes) {
    const images: readonly GalleryItem[] = attributes.images;
    const uploaded = { url, id: id === undefined ? id : String(id) };
    return getImagesChange(
      url
        ? images.map((image) => (image === file ? { ...image, ...uploaded } : image))
        : images.filter((image) => image !== file),
      attributes,
    );
  },
};

/** By id, the captions in the media library when pictures were last picked. */
export type LibraryCaptions = Readonly<Record<string, string | undefined>>;

export const getLibraryCaptions = (items: readonly MediaItem[]): LibraryCaptions =>
  Object.fromEntries(items.map(({ id, caption }) => [String(id), caption]));

/**
 * A picked file as a picture of the gallery. A caption that was typed here stays, unless the one in
 * the media library has changed since `former`.
 */
export function toGalleryItem(
  item: MediaItem,
  { images = [], sizeSlug }: Partial<GalleryAttributes>,
  former?: LibraryCaptions,
): GalleryItem {
  const id = item.id === undefined ? undefined : String(item.id);
  const present = id && images.find((image: GalleryItem) => image.id === id);
  const isChanged = id && former && id in former && former[id] !== item.caption;
  const fullUrl = findSizeURL(item, 'full');
  return {
    id,
    alt: item.alt,
    link: item.link,
    url: findSizeURL(item, sizeSlug) || item.url,
    caption: present && !isChanged ? present.caption : item.caption,
    ...(fullUrl && { fullUrl }),
  };
}

/** The words in `linkTo` that mean a link to the file, and one to the page of the picture. */
export type LinkWords = readonly [file: string, page: string];

interface ItemsProps {
  readonly attributes: Attributes;
  readonly linkWords: LinkWords;
  readonly captionClass?: string;
}

export function getItemHref(
  { url, fullUrl, link }: GalleryItem,
  linkTo: string | undefined,
  [file, page]: LinkWords,
): string | undefined {
  if (linkTo === file) return fullUrl || url;
  return linkTo === page ? link : undefined;
}

/** The pictures of a gallery that keeps them itself. */
export const Items = ({ attributes, linkWords, captionClass }: ItemsProps) =>
  attributes.images.map((item: GalleryItem) => {
    const { url, alt, id, fullUrl, link, caption } = item;
    const href = getItemHref(item, attributes.linkTo, linkWords);
    const image = (
      <img
        src={url}
        alt={alt}
        data-id={id}
        data-full-url={fullUrl}
        data-link={link}
        className={id && `qz-image-${id}`}
      />
    );
    return (
      <li key={url} className="blocks-gallery-item">
        <figure>
          {href ? <a href={href}>{image}</a> : image}
          <Caption value={caption} className={captionClass} />
        </figure>
      </li>
    );
  });

export const getOwnImagesClasses = (attributes: Attributes): string =>
  clsx(
    `columns-${attributes.columns ?? defaultColumnsNumberV1(attributes)}`,
    attributes.imageCrop && 'is-cropped',
  );

/** `elementClass` is added to the class of each caption. */
export const saveOwnImages =
  (linkWords: LinkWords, elementClass?: string): Save =>
  ({ attributes }) => (
    <figure {...getBlockProps({ className: getOwnImagesClasses(attributes) })}>
      <ul className="blocks-gallery-grid">
        <Items
          attributes={attributes}
          linkWords={linkWords}
          captionClass={clsx('blocks-gallery-item__caption', elementClass)}
        />
      </ul>
      <Caption
        value={attributes.caption}
        className={clsx('blocks-gallery-caption', elementClass)}
      />
    </figure>
  );
