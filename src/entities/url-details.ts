import { addQueryArgs, getProtocol, isURL, isValidProtocol, prependHTTP } from '@/platform';
import { type RequestOptions, request } from './request';

const answers = new Map<string, unknown>();

/** What the site can tell about an external address; asked once for each. */
export async function __experimentalFetchUrlData(
  url: string,
  options: RequestOptions = {},
): Promise<any> {
  if (!isURL(url)) throw `${url} is not a valid URL.`;
  const protocol = getProtocol(url);
  const isWeb = protocol && isValidProtocol(protocol) && /^https?:\/\/[^/\s]/i.test(url);
  if (!isWeb) throw `${url} does not have a valid protocol. URLs must be "http" based`;
  if (!answers.has(url)) {
    const path = addQueryArgs('/qz-block-editor/v1/url-details', { url: prependHTTP(url) });
    answers.set(url, await request({ path, ...options }));
  }
  return answers.get(url);
}
