import { fileAddress, listSiteFiles, type MediaFile, mediaType, siteAddress } from './library';
import { categories, posts, reusableBlocks, taxonomies } from './posts';
import { embedVideo, getGuid, getVideo, updateVideo, videoService } from './videos';
import { drawWidget } from './widgets';

/** What the site answers in place of a record; `code` is the HTTP status. */
const notFound = { code: 404, message: 'There is nothing here.' };

type Query = URLSearchParams;
type Route = readonly [
  method: string,
  path: RegExp,
  answer: (query: Query, id: string, data: Readonly<Record<string, unknown>>) => unknown,
];

function mediaRecord(file: MediaFile) {
  const { id, title, alt, mime, width, height } = file;
  const address = fileAddress(file);
  // The pictures are drawings: every size is the same file with another query.
  const sized = (name: string) => {
    const url = new URL(address);
    url.search = name === 'full' ? '' : `size=${name}`;
    return url.href;
  };
  const size = (name: string, share: number) => ({
    source_url: sized(name),
    width: Math.round(width! * share),
    height: Math.round(height! * share),
    mime_type: mime,
  });
  return {
    id,
    type: 'attachment',
    slug: file.file.replace(/\..*/, ''),
    link: `${siteAddress}?attachment=${id}`,
    title: { raw: title, rendered: title },
    caption: { raw: '', rendered: '' },
    alt_text: alt,
    media_type: mediaType(file) === 'image' ? 'image' : 'file',
    mime_type: mime,
    source_url: address,
    vantrel_reelcaster_guid: getGuid(file),
    media_details: width
      ? {
          width,
          height,
          sizes: {
            thumbnail: size('thumbnail', 0.125),
            medium: size('medium', 0.25),
            large: size('large', 0.85),
            full: size('full', 1),
          },
        }
      : {},
  };
}

function listMedia(query: Query) {
  const ids = query.getAll('include').concat(query.getAll('include[]')).join(',').split(',');
  const kind = query.get('media_type');
  const words = (query.get('search') ?? '').toLowerCase();
  const listed = listSiteFiles().filter(
    (file) =>
      (!ids[0] || ids.includes(String(file.id))) &&
      (!kind || mediaType(file) === kind) &&
      file.title.toLowerCase().includes(words),
  );
  if (query.get('orderby') === 'include')
    listed.sort((a, b) => ids.indexOf(String(a.id)) - ids.indexOf(String(b.id)));
  return page(listed.map(mediaRecord), query);
}

function page<Item>(items: readonly Item[], query: Query) {
  const size = Number(query.get('per_page') ?? 10);
  if (size < 0) return items;
  const start = size * (Number(query.get('page') ?? 1) - 1);
  return items.slice(start, start + size);
}

function listCategories(query: Query) {
  const parent = query.get('parent');
  return page(
    categories.filter((category) => parent === null || parent === String(category.parent)),
    query,
  );
}

function search(query: Query) {
  const words = (query.get('search') ?? '').toLowerCase();
  const found =
    query.get('type') === 'term'
      ? categories.map(({ id, name, link }) => ({
          id,
          title: name,
          url: link,
          type: 'category',
        }))
      : query.get('type') === 'post-format'
        ? []
        : posts.map(({ id, title, type }) => ({
            id,
            title,
            url: `${siteAddress}?p=${id}`,
            type: 'post',
            subtype: type,
          }));
  return page(
    found.filter(({ title }) => title.toLowerCase().includes(words)),
    query,
  );
}

/** Sites whose pages can be embedded. Any other address stays a link. */
const providers: readonly (readonly [host: RegExp, name: string, type: string])[] = [
  [/(^|\.)(youtube\.com|youtu\.be)$/, 'YouTube', 'video'],
  [/(^|\.)vimeo\.com$/, 'Vimeo', 'video'],
  [/(^|\.)(twitter|x)\.com$/, 'Twitter', 'rich'],
  [/(^|\.)reddit\.com$/, 'Reddit', 'rich'],
  [/(^|\.)facebook\.com$/, 'Facebook', 'rich'],
  [/(^|\.)instagr(\.am|am\.com)$/, 'Instagram', 'rich'],
  [/(^|\.)loom\.com$/, 'Loom', 'video'],
  [/(^|\.)smartframe\.(io|net)$/, 'SmartFrame', 'rich'],
];

/** Never answers well. */
const brokenProvider = 'broken.example';

function embed(query: Query) {
  const url = query.get('url') ?? '';
  if (!URL.canParse(url)) throw notFound;
  const { hostname, pathname, search } = new URL(url);
  if (hostname === videoService) return embedVideo(pathname.replace('/v/', ''), search);
  if (hostname === brokenProvider) throw { code: 500, message: 'The provider doesn’t answer.' };
  const provider = providers.find(([host]) => host.test(hostname));
  if (!provider) return { html: `<a href="${url}">${url}</a>`, type: 'rich', version: '1.0' };
  const [, name, type] = provider;
  return {
    version: '1.0',
    type,
    title: `Something on ${name}`,
    provider_name: name,
    provider_url: `https://${hostname}/`,
    width: 500,
    height: 281,
    html: `<iframe title="Something on ${name}" width="500" height="281" frameborder="0" src="${siteAddress}media/sails.svg"></iframe>`,
  };
}

const find = <Item extends { readonly id: number }>(items: readonly Item[], id: string) =>
  items.find((item) => String(item.id) === id);

const routes: readonly Route[] = [
  [
    'GET',
    /^qz\/v2\/media\/(\d+)$/,
    (_query, id) => {
      const file = find(listSiteFiles(), id);
      return file && mediaRecord(file);
    },
  ],
  ['GET', /^qz\/v2\/media$/, listMedia],
  ['GET', /^qz\/v2\/categories$/, listCategories],
  ['GET', /^qz\/v2\/categories\/(\d+)$/, (_query, id) => find(categories, id)],
  ['GET', /^qz\/v2\/taxonomies$/, () => taxonomies],
  ['GET', /^qz\/v2\/posts$/, (query) => page(posts, query)],
  ['GET', /^qz\/v2\/block-renderer\/core\/([\w-]+)$/, (query, name) => drawWidget(name, query)],
  ['GET', /^qz\/v2\/blocks$/, (query) => page(reusableBlocks, query)],
  ['GET', /^qz\/v2\/blocks\/(\d+)$/, (_query, id) => find(reusableBlocks, id)],
  [
    'GET',
    /^qz\/v2\/themes$/,
    () => [
      {
        stylesheet: 'shoreline',
        status: 'active',
        name: { raw: 'Shoreline', rendered: 'Shoreline' },
        theme_supports: { 'responsive-embeds': true, 'align-wide': true },
      },
    ],
  ],
  ['GET', /^qz\/v2\/search$/, search],
  ['GET', /^oembed\/1\.0\/proxy$/, embed],
  ['GET', /^rest\/v1\.1\/videos\/(\w+)$/, (_query, guid) => getVideo(guid)],
  [
    'POST',
    /^qzhub\/v2\/media\/reelcaster-playback-jwt\/(\w+)$/,
    (_query, guid) => ({ metadata_token: `token-of-${guid}` }),
  ],
  ['POST', /^qzhub\/v2\/reelcaster\/meta$/, (_query, _id, data) => updateVideo(data)],
];

/** Answers a REST request as the site would: with JSON text, or rejecting with the status. */
export async function requestSite(
  method: string,
  path: string,
  data: Readonly<Record<string, unknown>> = {},
): Promise<string> {
  const { pathname, searchParams } = new URL(path, 'https://site.invalid/');
  const route = pathname.replace(/^\/|\/$/g, '');
  for (const [itsMethod, pattern, answer] of routes) {
    const match = itsMethod === method && pattern.exec(route);
    if (!match) continue;
    const record = await answer(searchParams, match[1], data);
    if (record) return JSON.stringify(record);
  }
  throw notFound;
}
