/*
 * Lists older saved forms of the embed block, which differ from one another only in their markup.
 */
import { type DeprecatedForm, isRichTextEmpty, RichTextContent } from '@/content';
import { metadata } from './metadata';
import { getEmbedClasses, saveWithCaptionClass } from './save';

const { attributes, supports } = metadata;

export const deprecated: readonly DeprecatedForm[] = [
  { attributes, supports, save: saveWithCaptionClass(undefined) },
  {
    attributes,
    supports,
    // An embed without an address saves nothing.
    save: ({ attributes }) => {
      const { url, caption } = attributes;
      if (!url) return null;
      // The line feeds are in a string because JSX would trim them from plain text around the
      // address.
      const line = `\n${url}\n`;
      return (
        <figure className={getEmbedClasses(attributes)}>
          {line}
          {!isRichTextEmpty(caption) && <RichTextContent tagName="figcaption" value={caption} />}
        </figure>
      );
    },
  },
];
