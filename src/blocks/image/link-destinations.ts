import type { Attributes } from '@/content';

/** What the link around an image leads to, as posts name it. */
export const LINK_DESTINATION_NONE = 'none';
export const LINK_DESTINATION_MEDIA = 'media';
export const LINK_DESTINATION_ATTACHMENT = 'attachment';
export const LINK_DESTINATION_CUSTOM = 'custom';

interface KnownAddresses {
  /** The image's own. */
  readonly url?: string;
  /** That of the page which shows the image alone. */
  readonly link?: string;
}

/** The destination that an address stands for. */
export function getLinkDestination(href: string | undefined, { url, link }: KnownAddresses) {
  if (!href) return LINK_DESTINATION_NONE;
  if (href === url) return LINK_DESTINATION_MEDIA;
  return href === link ? LINK_DESTINATION_ATTACHMENT : LINK_DESTINATION_CUSTOM;
}

/**
 * What the link settings change, as the image's attributes. They know the link as `url`. One that
 * stays the same, or stays missing, is no change: the settings report it when they open.
 */
export function mapLinkChanges(
  { url, linkDestination, ...others }: Attributes,
  { href }: Attributes,
): Attributes {
  if (url === undefined || url === href || (!url && !href)) return others;
  const destination = url ? LINK_DESTINATION_CUSTOM : LINK_DESTINATION_NONE;
  return { ...others, href: url, linkDestination: linkDestination ?? destination };
}
