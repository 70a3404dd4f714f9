import type { ReactNode } from 'react';
import type { Attributes } from '@/content';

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
