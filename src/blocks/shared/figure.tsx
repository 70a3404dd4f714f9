import type { ReactNode } from 'react';
import { type Attributes, isRichTextEmpty, RichTextContent, type RichTextHTML } from '@/content';
import { getElementClassName } from '@/styles';

export const captionClass = getElementClassName('caption');

interface CaptionProps {
  readonly value: RichTextHTML;
  readonly className?: string;
}

/** A caption as it is saved; nothing for an empty one. */
export const Caption = ({ value, className }: CaptionProps) =>
  !isRichTextEmpty(value) && (
    <RichTextContent tagName="figcaption" className={className} value={value} />
  );

interface ImageLinkProps {
  readonly attributes: Attributes;
  readonly children: ReactNode;
}

/** The link around a picture, where the block has one. */
export const ImageLink = ({ attributes, children }: ImageLinkProps) => {
  const { href, linkClass, linkTarget, rel } = attributes;
  if (!href) return children;
  return (
    <a className={linkClass} href={href} target={linkTarget} rel={rel || undefined}>
      {children}
    </a>
  );
};
