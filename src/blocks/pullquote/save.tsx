/*
 * Saves a pullquote as a `blockquote` in a `figure`; the `cite` is written only for a citation
 * that isn't empty.
 */
import { getBlockProps, isRichTextEmpty, RichTextContent, type Save } from '@/content';

export const save: Save = ({ attributes: { textAlign, value, citation } }) => (
  <figure {...getBlockProps({ className: textAlign && `has-text-align-${textAlign}` })}>
    <blockquote>
      <RichTextContent tagName="p" value={value} />
      {!isRichTextEmpty(citation) && <RichTextContent tagName="cite" value={citation} />}
    </blockquote>
  </figure>
);
