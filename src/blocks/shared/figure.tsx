import type { ReactNode } from 'react';
import { type Attributes, isRichTextEmpty, RichTextContent, type RichTextHTML } from '@/content';
import { __experimentalGetElementClassName } from '@/styles';

export const captionClass = __experimentalGetElementClassName('caption');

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

/**
 * The spot of a picture that stays in sight when it is cropped: shares of its width and height,
 * from 0 to 1. People's own ones are kept as texts with two decimals.
 */
export interface FocalPoint {
  readonly x: number | string;
  readonly y: number | string;
}

export const DEFAULT_FOCAL_POINT: FocalPoint = { x: 0.5, y: 0.5 };

/** Reads the spot that a post holds, which may be anything. */
export function readFocalPoint(stored: Partial<FocalPoint> | null | undefined): FocalPoint {
  const { x, y } = stored ?? {};
  return Number.isFinite(Number(x ?? Number.NaN)) && Number.isFinite(Number(y ?? Number.NaN))
    ? { x: x!, y: y! }
    : DEFAULT_FOCAL_POINT;
}

/** The spot in whole percents, as a background or object position. */
export const mediaPosition = ({ x, y }: FocalPoint = DEFAULT_FOCAL_POINT): string =>
  `${Math.round(Number(x) * 100)}% ${Math.round(Number(y) * 100)}%`;

/** The spot as older posts have it: in percent, with all the digits of the product. */
export const unroundedPosition = ({ x, y }: FocalPoint = DEFAULT_FOCAL_POINT): string =>
  `${Number(x) * 100}% ${Number(y) * 100}%`;
