import { getAuthority, parseHTMLDocument } from '@/platform';
import { type EmbedPreview, QZ_EMBED_TYPE } from './preview';

/** Whether the site has found something to embed: its proxy also answers when it hasn't. */
export function isValidPreview(preview: EmbedPreview | false | undefined): preview is EmbedPreview {
  if (!preview) return false;
  const { html, type, code } = preview;
  const isUnknownProvider = html === false && !type;
  const isFailure = !html && Number(code) >= 400 && Number(code) < 600;
  return !isUnknownProvider && !isFailure;
}

const drawnProviders = new Set(['youtube', 'twitter', 'instagram', 'vimeo']);

/** Whether the editor draws what this provider gives; all others say that they can't be shown yet. */
export const isProviderPreviewable = (
  providerNameSlug: string | undefined,
  type: string | undefined,
): boolean =>
  drawnProviders.has(providerNameSlug ?? '') ||
  (type === QZ_EMBED_TYPE && providerNameSlug !== 'pinterest');

/** The last two labels of the host, by which people know a site; empty for what is no address. */
export function getSiteName(url: string): string {
  const labels = (getAuthority(url) ?? '').split('.');
  return labels
    .slice(-2)
    .slice(0, labels.length - 1)
    .join('.');
}

/** A page of the platform comes with a frame that waits for a script, and a quote that stands in. */
export function prepareEmbeddedPage(html: string): string {
  const { body } = parseHTMLDocument(html);
  body.querySelector('iframe')?.removeAttribute('style');
  body.querySelector('blockquote')?.replaceChildren();
  return body.innerHTML;
}
