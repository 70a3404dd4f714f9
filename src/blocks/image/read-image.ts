import type { Attributes } from '@/content';
import type { HtmlElement } from '@/platform';
import { getLinkDestination } from './link-destinations';

/** What the classes of a picture say in posts from before there were blocks. */
const meaningfulClasses = {
  align: /^align(left|center|right|wide|full)$/,
  sizeSlug: /^size-(.+)$/,
  id: /^qz-image-(\d+)$/,
} as const;

export const meaningfulClassPatterns = Object.values(meaningfulClasses);

const toNumber = (text: string | null) => Number.parseInt(text ?? '', 10) || undefined;

/** The attributes of the image that an element holds, with its link; the caption stands elsewhere. */
export function readImage(element: HtmlElement): Attributes | undefined {
  const image = element.querySelector('img');
  if (!image) return undefined;
  const link = image.closest('a');
  const classes = [element, image].flatMap((holder) => holder.getAttribute('class')?.split(/\s+/));
  const read = (pattern: RegExp) =>
    classes.map((name) => pattern.exec(name ?? '')?.[1]).find(Boolean);
  const url = image.getAttribute('src') ?? undefined;
  const href = link?.getAttribute('href') ?? undefined;
  return {
    url,
    alt: image.getAttribute('alt') ?? undefined,
    title: image.getAttribute('title') ?? undefined,
    width: toNumber(image.getAttribute('width')),
    height: toNumber(image.getAttribute('height')),
    align: read(meaningfulClasses.align),
    sizeSlug: read(meaningfulClasses.sizeSlug),
    id: toNumber(read(meaningfulClasses.id) ?? null),
    ...(href && {
      href,
      rel: link?.getAttribute('rel') ?? undefined,
      linkTarget: link?.getAttribute('target') ?? undefined,
      linkDestination: getLinkDestination(href, { url }),
    }),
  };
}
