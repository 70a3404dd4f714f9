/*
 * Asks the site about an external web address and keeps the answer in a map that all callers of
 * the module share. An address that is invalid or not http(s) is refused before any request.
 */
import {
  addQueryArgs,
  apiFetch,
  type FetchOptions,
  getProtocol,
  isURL,
  isValidProtocol,
  prependHTTP,
} from '@/platform';

const answers = new Map<string, unknown>();

/** What the site can tell about an external address; asked once for each. */
export async function __experimentalFetchUrlData(
  url: string,
  options: FetchOptions = {},
): Promise<any> {
  if (!isURL(url)) throw `${url} is not a valid URL.`;
  const protocol = getProtocol(url);
  const isWeb = protocol && isValidProtocol(protocol) && /^https?:\/\/[^/\s]/i.test(url);
  if (!isWeb) throw `${url} does not have a valid protocol. URLs must be "http" based`;
  if (!answers.has(url)) {
    const path = addQueryArgs('/qz-block-editor/v1/url-details', { url: prependHTTP(url) });
    // Stored only after the answer has come, so a failed request can be made again.
    answers.set(url, await apiFetch({ path, ...options }));
  }
  return answers.get(url);
}
