import type { RichTextFormat } from '@/content';
import { decodeEntities, getProtocol, isURL } from '@/platform';

/** Addresses of these kinds open a page, a letter or a call, and run nothing. */
const linkProtocols = new Set(['http:', 'https:', 'mailto:', 'tel:']);

/** The link that a paste of nothing but an address makes of the selected text. */
export function toPastedLink(
  pastedHtml: string | undefined,
  pastedText: string | undefined,
): RichTextFormat | undefined {
  const text = (pastedHtml || pastedText || '').replace(/<[^>]*>/g, '').trim();
  const url = decodeEntities(text);
  return isURL(text) && linkProtocols.has(getProtocol(url)?.toLowerCase() ?? '')
    ? { type: 'core/link', attributes: { url } }
    : undefined;
}
