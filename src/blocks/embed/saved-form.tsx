import { clsx } from 'clsx';
import {
  type Attributes,
  type AttributesOf,
  type BlockMetadata,
  getBlockProps,
  type Save,
} from '@/content';
import type { SupportAttributes } from '@/styles';
import { Caption, captionClass } from '../shared/figure';

const content = { __experimentalRole: 'content' } as const;

export const metadata = {
  apiVersion: 2,
  name: 'core/embed',
  title: 'Embed',
  category: 'embed',
  description:
    'Add a block that displays content pulled from other sites, like Twitter or YouTube.',
  textdomain: 'default',
  attributes: {
    url: { type: 'string', ...content },
    caption: { type: 'string', source: 'html', selector: 'figcaption', ...content },
    // What the provider calls the content ("video", "photo" …), or `QZ_EMBED_TYPE`.
    type: { type: 'string', ...content },
    providerNameSlug: { type: 'string', ...content },
    // Whether the person wants the content to fit the page; `responsive` says whether the
    // provider's page can do that.
    allowResponsive: { type: 'boolean', default: true },
    responsive: { type: 'boolean', default: false, ...content },
    previewable: { type: 'boolean', default: true, ...content },
  },
  supports: { align: true, spacing: { margin: true } },
} satisfies BlockMetadata;

export type EmbedAttributes = AttributesOf<typeof metadata.attributes> & SupportAttributes;

export const getEmbedClasses = ({ type, providerNameSlug }: Attributes): string =>
  clsx(
    'qz-block-embed',
    type && `is-type-${type}`,
    providerNameSlug && `is-provider-${providerNameSlug}`,
  );

export const saveWithCaptionClass =
  (className?: string): Save =>
  ({ attributes }) => {
    const { url, caption, providerNameSlug } = attributes;
    if (!url) return null;
    const provider = providerNameSlug && `qz-block-embed-${providerNameSlug}`;
    // The site embeds only addresses that stand on a line of their own.
    const line = `\n${url}\n`;
    return (
      <figure {...getBlockProps({ className: clsx(getEmbedClasses(attributes), provider) })}>
        <div className="qz-block-embed__wrapper">{line}</div>
        <Caption value={caption} className={className} />
      </figure>
    );
  };

export const save = saveWithCaptionClass(captionClass);
