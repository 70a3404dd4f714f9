interface UrlParts {
  /** With its colon. */
  readonly protocol?: string;
  /** Host and port; absent where the address has none, as in "mailto:". */
  readonly authority?: string;
  readonly path: string;
  /** Without its "?". */
  readonly query?: string;
  /** With its "#". */
  readonly fragment?: string;
}

// The address with a port ("localhost:8080", "example.org:80/a") has no scheme.
const schemePattern =
  /^(?!(?=localhost:|[^/?#:.]+\.)[^/?#:]+:\d{1,5}(?:[/?#]|$))([a-z][a-z\d+.-]*:)?/i;
const restPattern = /^(?:\/\/(?:[^/?#]*@)?([^/?#]*))?([^?#]*)(?:\?([^#]*))?(#.*)?$/s;

/** Browsers read over these, so a script address could hide behind them. */
const ignored = /^[\0-\x20]+|[\t\n\r]/g;

export function splitURL(url: string): UrlParts {
  const address = url.replace(ignored, '');
  const protocol = schemePattern.exec(address)?.[1];
  const rest = protocol ? address.slice(protocol.length) : address;
  const [, authority, path, query, fragment] = restPattern.exec(rest)!;
  return { protocol, authority: authority || undefined, path: path!, query, fragment };
}

export const getProtocol = (url: string): string | undefined => splitURL(url).protocol;

export const getAuthority = (url: string): string | undefined => splitURL(url).authority;

/** Without its leading "/". */
export const getPath = (url: string): string | undefined =>
  splitURL(url).path.replace(/^\//, '') || undefined;

export const getQueryString = (url: string): string | undefined => splitURL(url).query || undefined;

export const getFragment = (url: string): string | undefined => splitURL(url).fragment;

export function getPathAndQueryString(url: string): string {
  const query = getQueryString(url);
  return `/${getPath(url) ?? ''}${query ? `?${query}` : ''}`;
}

/** The last segment of the path. */
export const getFilename = (url: string): string | undefined =>
  getPath(url)?.split('/').at(-1) || undefined;
