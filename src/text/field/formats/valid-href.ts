import {
  getAuthority,
  getFragment,
  getPath,
  getProtocol,
  getQueryString,
  isValidAuthority,
  isValidFragment,
  isValidPath,
  isValidProtocol,
  isValidQueryString,
} from '@/platform';

/** Whether a part of an address is well formed, or isn't there at all. */
const passes = (part: string | undefined, isValid: (part: string) => boolean): boolean =>
  part === undefined || isValid(part);

/** Whether an address looks as if it led somewhere. It may be relative. */
export function isValidHref(address = ''): boolean {
  const href = address.trim();
  if (!href) return false;
  if (!/^\S+:/.test(href)) return !href.startsWith('#') || isValidFragment(href);
  const protocol = getProtocol(href);
  return (
    isValidProtocol(protocol) &&
    (!/^http/i.test(protocol!) || /^https?:\/\/[^/\s]/i.test(href)) &&
    isValidAuthority(getAuthority(href)) &&
    passes(getPath(href), isValidPath) &&
    passes(getQueryString(href), isValidQueryString) &&
    passes(getFragment(href), isValidFragment)
  );
}
