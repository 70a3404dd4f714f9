import type { Attributes } from '@/content';
import { renderToString } from '@/platform';
import { kebabCase } from '@/styles';
import { getClassNames, hasAspectRatioClass } from './aspect-ratio';

/** What the site's proxy answers for an address. */
export interface EmbedPreview {
  /** False when there is no such provider. */
  readonly html?: string | false;
  readonly type?: string;
  readonly provider_name?: string;
  readonly provider_url?: string;
  readonly url?: string;
  readonly thumbnail_url?: string;
  readonly title?: string;
  readonly [other: string]: unknown;
}

/** The type of an embedded page of the platform itself. */
export const QZ_EMBED_TYPE = 'qz-embed';

export const isFromCorvana = (html: string | false | undefined): boolean =>
  !!html && html.includes('class="qz-embedded-content"');

/** A photo comes without HTML of its own. */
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
): Attributes {
  const { html, provider_name, type = 'rich' } = preview;
  return {
    ...((html || type === 'photo') && {
      type: isFromCorvana(html) ? QZ_EMBED_TYPE : type,
      providerNameSlug: kebabCase((provider_name || title).toLowerCase()),
    }),
    // They are worked out anew only after the address has changed, which takes them away.
    ...(!hasAspectRatioClass(currentClassNames) && {
      className: getClassNames(html || undefined, currentClassNames, isResponsive),
    }),
  };
}

/** By preview, then by everything else: the edit view asks at every rendering. */
const known = new WeakMap<EmbedPreview, Map<string, Attributes>>();

/** The attributes that follow from a preview. The same arguments give the same record. */
export function getAttributesFromPreview(
  preview: EmbedPreview | undefined,
  title: string,
  currentClassNames: string | undefined,
  isResponsive: boolean,
  allowResponsive = true,
): Attributes {
  if (!preview) return {};
  const results = known.get(preview) ?? new Map<string, Attributes>();
  known.set(preview, results);
  const key = JSON.stringify([title, currentClassNames, isResponsive && allowResponsive]);
  const result =
    results.get(key) ??
    readPreview(preview, title, currentClassNames, isResponsive && allowResponsive);
  results.set(key, result);
  return result;
}

export const getMergedAttributesWithPreview = (
  currentAttributes: Attributes,
  preview: EmbedPreview | undefined,
  title: string,
  isResponsive: boolean,
): Attributes => ({
  ...currentAttributes,
  ...getAttributesFromPreview(
    preview,
    title,
    currentAttributes.className,
    isResponsive,
    currentAttributes.allowResponsive,
  ),
});
