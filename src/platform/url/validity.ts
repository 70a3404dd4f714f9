import { getProtocol } from './parts';

/** Links with these run or show what the author of a text wrote, not a page. */
const unsafeProtocols = new Set(['javascript:', 'vbscript:', 'data:']);

/** Whether the scheme, with its colon, is well formed and safe to open. */
export const isValidProtocol = (protocol: string | undefined): boolean =>
  /^[a-z][a-z\d+.-]*:$/i.test(protocol ?? '') && !unsafeProtocols.has(protocol!.toLowerCase());

/** An address without an authority ("mailto:", "tel:") is well formed too. */
export const isValidAuthority = (authority: string | undefined): boolean =>
  authority === undefined || /^(?:\[[\da-f:.]+\]|[^\s/?#:@[\]]+)(?::\d*)?$/i.test(authority);

export const isValidPath = (path: string | undefined): boolean => /^[^\s?#]+$/.test(path ?? '');

export const isValidQueryString = (query: string | undefined): boolean =>
  /^[^\s#]+$/.test(query ?? '');

/** The fragment begins with its "#". */
export const isValidFragment = (fragment: string | undefined): boolean =>
  /^#[^\s#]*$/.test(fragment ?? '');

/** Whether the text is one absolute address. Paths of local files may hold blanks. */
export function isURL(text: string): boolean {
  const protocol = getProtocol(text);
  if (!protocol || !text.startsWith(protocol)) return false;
  const rest = text.slice(protocol.length);
  return /^(?:https?|ftp):$/i.test(protocol)
    ? /^\/\/[^\s/?#]\S*$/.test(rest)
    : /^(?:\/\/[^\t\n\r]+|\S+)$/.test(rest);
}

export const isEmail = (text: string): boolean =>
  /^[^\s@/:?#]+@[^\s@/:?#]+\.[^\s@/:?#.]+$/.test(text);
