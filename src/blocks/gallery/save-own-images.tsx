import { clsx } from 'clsx';
import { type Attributes, getBlockProps, type Save } from '@/content';
import { Caption } from '../shared/caption';
import { defaultColumnsNumberV1 } from './columns';
import type { GalleryItem } from './gallery-item';

/** What `linkTo` says for links to the files, and for links to the pages of the pictures. */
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

/** `elementClass` stands beside the class of each caption. */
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
