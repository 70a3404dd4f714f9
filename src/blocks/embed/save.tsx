/*
 * Turns an embed's attributes into the markup stored in a post: a figure whose classes name type
 * and provider, around the bare address and its caption.
 */
import { clsx } from 'clsx';
import { type Attributes, getBlockProps, type Save } from '@/content';
import { Caption, captionClass } from '../shared/caption';

export const getEmbedClasses = ({ type, providerNameSlug }: Attributes): string =>
  clsx(
    'qz-block-embed',
    type && `is-type-${type}`,
    providerNameSlug && `is-provider-${providerNameSlug}`,
  );

/**
 * The caption's class is fixed first, so that forms differing in nothing else can share this code.
 */
export const saveWithCaptionClass =
  (className?: string): Save =>
  ({ attributes }) => {
    const { url, caption, providerNameSlug } = attributes;
    // Without an address nothing is stored, not even a caption.
    if (!url) return null;
    const provider = providerNameSlug && `qz-block-embed-${providerNameSlug}`;
    // The site looks for addresses that have a line of their own.
    const line = `\n${url}\n`;
    return (
      <figure {...getBlockProps({ className: clsx(getEmbedClasses(attributes), provider) })}>
        <div className="qz-block-embed__wrapper">{line}</div>
        <Caption value={caption} className={className} />
      </figure>
    );
  };

export const save = saveWithCaptionClass(captionClass);
