import { clsx } from 'clsx';
import type { EmbedPreview } from '@/entities';
import {
  getAuthority,
  parseHTML,
  parseHTMLDocument,
  renderToString,
  withoutClasses,
} from '@/platform';
import { kebabCase } from '@/styles';
import type { EmbedAttributes } from './saved-form';

/** The type of an embedded page of the platform itself. */
export const QZ_EMBED_TYPE = 'qz-embed';

export const isFromCorvana = (html: string | false | undefined): boolean =>
  !!html && html.includes('class="qz-embedded-content"');

/** HTML for a photo, which comes without any of its own. */
export const getPhotoHtml = ({ url, thumbnail_url, title }: EmbedPreview): string =>
  renderToString(
    <p>
      <img src={url || thumbnail_url} alt={title} width="100%" />
    </p>,
  );

function readPreview(
  preview: EmbedPreview,
  title: string,
  currentClassNames: string | undefined,
  isResponsive: boolean,
): Partial<EmbedAttributes> {
  const { html, provider_name, type = 'rich' } = preview;
  return {
    ...((html || type === 'photo') && {
      type: isFromCorvana(html) ? QZ_EMBED_TYPE : type,
      providerNameSlug: kebabCase((provider_name || title).toLowerCase()),
    }),
    // A stored ratio stays. Whoever changes the address removes it, so that a new one is found.
    ...(!hasAspectRatioClass(currentClassNames) && {
      className: getClassNames(html || undefined, currentClassNames, isResponsive),
    }),
  };
}

/** The results for each preview, by the other arguments: the view asks with every drawing. */
const known = new WeakMap<EmbedPreview, Map<string, Partial<EmbedAttributes>>>();

/** The attributes that follow from a preview. The same arguments give the same record. */
export function getAttributesFromPreview(
  preview: EmbedPreview | undefined,
  title: string,
  currentClassNames: string | undefined,
  isResponsive: boolean,
  allowResponsive = true,
): Partial<EmbedAttributes> {
  if (!preview) return {};
  const results = known.get(preview) ?? new Map<string, Partial<EmbedAttributes>>();
  known.set(preview, results);
  const key = JSON.stringify([title, currentClassNames, isResponsive && allowResponsive]);
  const result =
    results.get(key) ??
    readPreview(preview, title, currentClassNames, isResponsive && allowResponsive);
  results.set(key, result);
  return result;
}

export const getMergedAttributesWithPreview = (
  currentAttributes: Partial<EmbedAttributes>,
  preview: EmbedPreview | undefined,
  title: string,
  isResponsive: boolean,
): Partial<EmbedAttributes> => ({
  ...currentAttributes,
  ...getAttributesFromPreview(
    preview,
    title,
    currentAttributes.className,
    isResponsive,
    currentAttributes.allowResponsive,
  ),
});

/**
 * Classes for the shape of a frame, from wide to tall. A frame gets the first one that isn't wider
 * than itself.
 */
export const ASPECT_RATIOS = [
  { ratio: '2.33', className: 'qz-embed-aspect-21-9' },
  { ratio: '2.00', className: 'qz-embed-aspect-18-9' },
  { ratio: '1.78', className: 'qz-embed-aspect-16-9' },
  { ratio: '1.33', className: 'qz-embed-aspect-4-3' },
  { ratio: '1.00', className: 'qz-embed-aspect-1-1' },
  { ratio: '0.56', className: 'qz-embed-aspect-9-16' },
  { ratio: '0.50', className: 'qz-embed-aspect-1-2' },
] as const;

/** The class that stands beside each of those for a shape. */
const marker = 'qz-has-aspect-ratio';

const ratioClasses = new Set<string>([...ASPECT_RATIOS.map(({ className }) => className), marker]);

export const hasAspectRatioClass = (classNames: string | undefined): boolean =>
  ASPECT_RATIOS.some(({ className }) => classNames?.includes(className));

/** Width by height of the frame that the classes are for; absent when they say nothing of it. */
export function getAspectRatio(classNames: string | undefined): number | undefined {
  const found = ASPECT_RATIOS.find(({ className }) => classNames?.includes(className));
  return found && Number(found.ratio);
}

export const removeAspectRatioClasses = (classNames: string | undefined): string | undefined =>
  classNames && withoutClasses(classNames, (name) => ratioClasses.has(name));

/** Width divided by height of the first frame. `NaN` unless both are plain numbers. */
function getFrameRatio(html: string): number {
  const frame = parseHTML(html).querySelector('iframe');
  const width = frame?.getAttribute('width');
  const height = frame?.getAttribute('height');
  return width && height ? Number((Number(width) / Number(height)).toFixed(2)) : Number.NaN;
}

/** Adds the class for the ratio of the frame in the HTML; one that fits no class gets none. */
export function getClassNames(
  html: string | undefined,
  classNames: string | undefined,
  allowResponsive = true,
): string | undefined {
  if (!allowResponsive) return removeAspectRatioClasses(classNames);
  const frameRatio = getFrameRatio(html ?? '');
  const nearest = ASPECT_RATIOS.find(({ ratio }) => frameRatio >= Number(ratio));
  if (!nearest) return classNames;
  const others = removeAspectRatioClasses(classNames);
  return frameRatio - Number(nearest.ratio) > 0.1
    ? others
    : clsx(others, nearest.className, marker);
}

/** Whether there is something to embed: the site's proxy also answers when it has found nothing. */
export function isValidPreview(preview: EmbedPreview | false | undefined): preview is EmbedPreview {
  if (!preview) return false;
  const { html, type, code } = preview;
  const isUnknownProvider = html === false && !type;
  const isFailure = !html && Number(code) >= 400 && Number(code) < 600;
  return !isUnknownProvider && !isFailure;
}

const drawnProviders = new Set(['youtube', 'twitter', 'instagram', 'vimeo']);

/**
 * Whether a phone shows the provider's pages. For all others the view says that a preview isn't
 * available yet.
 */
export const isProviderPreviewable = (
  providerNameSlug: string | undefined,
  type: string | undefined,
): boolean =>
  drawnProviders.has(providerNameSlug ?? '') ||
  (type === QZ_EMBED_TYPE && providerNameSlug !== 'pinterest');

/** "example.com" for an address on "news.example.com"; empty for what is no address. */
export function getSiteName(url: string): string {
  const labels = (getAuthority(url) ?? '').split('.');
  return labels
    .slice(-2)
    .slice(0, labels.length - 1)
    .join('.');
}

/**
 * The HTML of a page of the platform, ready to be shown. It comes with a frame that is hidden until
 * a script runs, and a quote to be shown until then. The editor shows the frame at once.
 */
export function prepareEmbeddedPage(html: string): string {
  const { body } = parseHTMLDocument(html);
  body.querySelector('iframe')?.removeAttribute('style');
  body.querySelector('blockquote')?.replaceChildren();
  return body.innerHTML;
}
