import removeAccents from 'remove-accents';
import { getProtocol } from './parts';
import { isEmail } from './validity';

function decodeWith(decode: (text: string) => string, text: string): string {
  try {
    return decode(text);
  } catch {
    return text;
  }
}

export const safeDecodeURI = (text: string): string => decodeWith(decodeURI, text);

export const safeDecodeURIComponent = (text: string): string =>
  decodeWith(decodeURIComponent, text);

function prependScheme(scheme: string, url: string): string {
  const address = url.trim();
  const isInner = /^(?:[#?/]|\.{1,2}\/)/.test(address);
  if (!address || isInner || getProtocol(address) || isEmail(address)) return url;
  return scheme + address;
}

/** Makes a web address of what was typed without a scheme, but for mail addresses and inner links. */
export const prependHTTP = (url: string): string => prependScheme('http://', url);

export const prependHTTPS = (url: string): string => prependScheme('https://', url);

/** A post's slug from its title. */
export function cleanForSlug(text: string): string {
  return removeAccents(text)
    .toLowerCase()
    .replace(/[\s./]+/g, '-')
    .replace(/[^\p{L}\p{M}\p{N}_-]+/gu, '')
    .replace(/-{2,}/g, '-')
    .replace(/^-|-$/g, '');
}

/** The address as people read it; cut in its middle when it is longer than `maxLength`. */
export function filterURLForDisplay(url: string, maxLength = Number.POSITIVE_INFINITY): string {
  const address = url.replace(/^https?:\/\/(?:www\.)?/i, '').replace(/^([^/?#]+)\/$/, '$1');
  if (address.length <= maxLength) return address;
  const kept = Math.max(maxLength - 1, 0);
  const start = Math.ceil(kept / 2);
  return `${address.slice(0, start)}…${address.slice(address.length - (kept - start))}`;
}
