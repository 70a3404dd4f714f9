/*
 * Answers two questions of a link field: what on the site matches a search, and what is known
 * about an external address. A search asks several REST sources at once, brings their different
 * records into one shape and cuts the joined list to one page. Details of an address are
 * remembered under the address as it was given.
 */
import type { LinkSearchOptions, LinkSuggestion } from '@/document';
import {
  __,
  type ApiFetchOptions,
  addQueryArgs,
  apiFetch,
  createPostMemory,
  decodeEntities,
  isScriptAddress,
  isURL,
  isWebAddress,
  prependHTTP,
} from '@/platform';
import type { EntityRecord } from './record';

interface LinkSettings {
  readonly disablePostFormats?: boolean;
}

/**
 * Suggestions keep this order whichever source answers first, because Promise.all returns the
 * lists in the order of its input.
 */
const sources = [
  { type: 'post', path: '/qz/v2/search', kind: 'post-type' },
  { type: 'term', path: '/qz/v2/search', kind: 'taxonomy' },
  { type: 'post-format', path: '/qz/v2/search', kind: 'taxonomy' },
  { type: 'attachment', path: '/qz/v2/media', kind: 'media' },
] as const;

function toSuggestion(found: EntityRecord, kind: LinkSuggestion['kind']): LinkSuggestion {
  // Media records have their title in an object and their address in source_url; search results
  // have both as plain fields.
  const isAttachment = found.type === 'attachment';
  const title = (isAttachment ? found.title?.rendered : found.title) ?? '';
  return {
    id: found.id,
    url: isAttachment ? found.source_url : found.url,
    title: decodeEntities(title) || __('(no title)'),
    type: found.subtype || found.type,
    kind,
  };
}

/**
 * Searches the site for what a link could lead to. A source that fails gives nothing; the others
 * still answer.
 */
export async function fetchLinkSuggestions(
  search: string,
  options: LinkSearchOptions = {},
  { disablePostFormats = false }: LinkSettings = {},
): Promise<readonly LinkSuggestion[]> {
  const { isInitialSuggestions = false, type, subtype, page } = options;
  const { perPage = isInitialSuggestions ? 3 : 20 } = options;
  // Without a type every source is asked. The setting leaves out post formats even when they are
  // the type asked for.
  const isAsked = (source: string) =>
    (!type || type === source) && !(disablePostFormats && source === 'post-format');
  const lists = await Promise.all(
    sources
      .filter((source) => isAsked(source.type))
      .map(async ({ path, kind, ...source }) => {
        const filter = path === '/qz/v2/search' ? { type: source.type, subtype } : {};
        const args = { search, page, per_page: perPage, ...filter };
        // Caught for each source, since one rejection would otherwise reject Promise.all and lose
        // the other lists.
        const answer = await apiFetch({ path: addQueryArgs(path, args) }).catch(() => []);
        return Array.isArray(answer) ? answer.map((found) => ({ found, kind })) : [];
      }),
  );
  // Each source may send a full page, so four sources at 20 give up to 80 entries, of which the
  // first 20 stay. Unusable entries go before the cut and take up no place.
  return lists
    .flat()
    .filter(({ found }) => found?.id)
    .map(({ found, kind }) => toSuggestion(found, kind))
    .filter(({ url }) => typeof url === 'string' && !isScriptAddress(url))
    .slice(0, perPage);
}

const answers = createPostMemory<string, unknown>();

/** Asks the site what it can tell about an external address, once for each. */
export async function fetchUrlData(url: string, options: ApiFetchOptions = {}): Promise<unknown> {
  if (!isURL(url)) throw `${url} is not a valid URL.`;
  if (!isWebAddress(url)) throw `${url} does not have a valid protocol. URLs must be "http" based`;
  // Asks has rather than get, so an empty answer counts as an answer too. A failed request throws
  // before anything is stored, and the next call asks again.
  if (!answers.has(url)) {
    const path = addQueryArgs('/qz-block-editor/v1/url-details', { url: prependHTTP(url) });
    answers.set(url, await apiFetch({ path, ...options }));
  }
  return answers.get(url);
}
