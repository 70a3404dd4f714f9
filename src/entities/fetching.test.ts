/*
 * Drives the entity store and the link helpers against a faked site, checking both what readers
 * get and how many requests it took. openSite maps a method and address to an answer; a function
 * there is called at the time of asking, so its answer can change or come late. Reads through
 * select show what the store holds at that moment, while those through resolveSelect wait for the
 * fetch behind them. Calls on core change the store directly, which lets a test set the order of
 * events.
 */
import { expect, test } from 'vitest';
import { fetchLinkSuggestions, fetchUrlData } from './links';
import { openSite } from './site.fixture';

test('a record fetched for some of its fields is no complete record', async () => {
  const { requests, select, resolveSelect } = openSite({
    'GET /qz/v2/media/7?context=edit&_fields=title.raw,id': { id: 7, title: { raw: 'A' } },
    'GET /qz/v2/media?context=edit&_fields=title.raw,id': [{ id: 8, title: { raw: 'C' } }],
    'GET /qz/v2/media/7?context=edit': { id: 7, title: { raw: 'A', rendered: 'B' }, alt_text: '' },
  });
  const query = { _fields: 'title.raw' };
  // The key field is added to the address, which asks for "title.raw,id", because the store files
  // records by it. The caller still gets just the fields it named, so id is absent from the
  // result.
  const partial = await resolveSelect.getEntityRecord('root', 'media', 7, query);
  expect(partial).toEqual({ title: { raw: 'A' } });
  expect(select.getEntityRecord('root', 'media', 7)).toBeUndefined();
  expect(await resolveSelect.getMedia(7)).toHaveProperty('alt_text');
  expect(select.getRawEntityRecord('root', 'media', 7)?.title).toBe('A');
  // One request for the partial record and one for the complete one. The raw read between them is
  // served from the store.
  expect(requests).toHaveLength(2);
  const list = await resolveSelect.getEntityRecords('root', 'media', query);
  expect(list).toEqual([{ title: { raw: 'C' } }]);
});

test('records of a list are fetched once, and again when a save asks for it', async () => {
  const themes = [{ stylesheet: 'maker/one', theme_supports: { align: true } }];
  const { requests, core, select, resolveSelect } = openSite({
    'GET /qz/v2/themes?context=edit&status=active': themes,
    'GET /qz/v2/themes?context=edit': themes,
  });
  // Compared by identity: before anything has loaded, two reads have to give the same object, or a
  // view that compares results would see a change each time.
  expect(select.getThemeSupports()).toBe(select.getThemeSupports());
  await resolveSelect.getThemeSupports();
  expect(select.getThemeSupports()).toEqual({ align: true });
  await resolveSelect.getEntityRecord('root', 'theme', 'maker/one');
  await resolveSelect.getEntityRecords('root', 'theme');
  // The active themes took the first request and the full list the second. The single theme took
  // none, since its record had already come with the active ones.
  expect(requests).toHaveLength(2);
  // The last argument marks the fetched lists as out of date, so the next read of the list goes to
  // the site again although its records are still held.
  core.receiveEntityRecords('root', 'theme', { stylesheet: 'two' }, undefined, true);
  await resolveSelect.getEntityRecords('root', 'theme');
  expect(requests).toHaveLength(3);
});

test('pages of a query may arrive in any order', () => {
  const { core, select } = openSite({});
  const page = (number: number) => ({ per_page: 2, page: number, search: 'x' });
  core.receiveEntityRecords('root', 'media', [{ id: 3 }, { id: 4 }], page(2));
  expect(select.getEntityRecords('root', 'media', page(2))).toEqual([{ id: 3 }, { id: 4 }]);
  // Page 2 of size 2 fills positions 2 and 3. Positions 0 and 1 are still unknown, so page 1 is
  // null, not an empty list.
  expect(select.getEntityRecords('root', 'media', page(1))).toBeNull();
  core.receiveEntityRecords('root', 'media', [], page(4));
  core.receiveEntityRecords('root', 'media', [{ id: 1 }, { id: 2 }], page(1));
  core.removeItems('root', 'media', 1);
  const all = { search: 'x', per_page: -1 };
  // The empty page 4 adds no gaps at its positions, and removing 1 closes up the list: 1, 2, 3, 4
  // becomes 2, 3, 4.
  expect(select.getEntityRecords('root', 'media', all)?.map(({ id }) => id)).toEqual([2, 3, 4]);
  expect(select.getEntityRecords('root', 'media', all)).toBe(
    select.getEntityRecords('root', 'media', { ...all }),
  );
});

test('the site is not asked for the post that the host hands over', async () => {
  const { requests, core, resolveSelect } = openSite({});
  // The session has to start before the record is handed over, because starting it empties the
  // record tables. It also marks this record's fetch as finished, which is why no request follows.
  core.startEditingSession('postType', 'attachment', 1);
  core.receiveEntityRecords('postType', 'attachment', { id: 1, title: { raw: 'A' } });
  const record = await resolveSelect.getEditedEntityRecord('postType', 'attachment', 1);
  expect([record.title, requests.length]).toEqual(['A', 0]);
});

test('the next post has nothing of what another site has told, nor of what it tells late', async () => {
  let site = 'A';
  const answersLate: ((answer: unknown) => void)[] = [];
  const { core, select, resolveSelect } = openSite({
    'GET /qz/v2/blocks/5': () => ({ id: 5, title: site }),
    'GET /qz/v2/blocks/6': () => new Promise((resolve) => answersLate.push(resolve)),
    'GET /oembed/1.0/proxy?url=u': () => ({ html: site }),
  });
  const read = async () => {
    const block = await resolveSelect.getEntityRecord('postType', 'qz_block', 5);
    return [block?.title, await resolveSelect.getEmbedPreview('u')];
  };
  expect(await read()).toEqual(['A', { html: 'A' }]);
  const late = resolveSelect.getEntityRecord('postType', 'qz_block', 6);
  // Gives the request for block 6 a turn to go out while the former site is still open.
  await Promise.resolve();
  site = 'B';
  core.startEditingSession('postType', 'post', 1);
  expect(await read()).toEqual(['B', { html: 'B' }]);
  answersLate[0]({ id: 6, title: 'A' });
  // The waiting caller is released with undefined instead of being given the former site's block.
  expect(await late).toBeUndefined();
  // A timer runs after the pending promise callbacks, so a late write to the store would have
  // happened by the next line.
  await new Promise((resolve) => setTimeout(resolve));
  expect(select.__experimentalGetEntityRecordNoResolver('postType', 'qz_block', 6)).toBeUndefined();
});

test('a record is edited as the text that the site keeps', async () => {
  const { resolveSelect } = openSite({
    'GET /qz/v2/blocks/5': {
      id: 5,
      title: { raw: 'A &amp; B', rendered: 'A & B' },
      content: { rendered: '<p>For readers</p>' },
      blocks: ['of a plug-in'],
    },
  });
  const record = await resolveSelect.getEditedEntityRecord('postType', 'qz_block', 5);
  // The title is its raw text, entity included. The content has no raw part, so it is left out
  // rather than offering the readers' HTML for editing. Blocks are a transient field, which the
  // site's answer doesn't fill.
  expect(record).toEqual({ id: 5, title: 'A &amp; B' });
});

test('settings have no key', async () => {
  const { resolveSelect } = openSite({ 'GET /qz/v2/settings': { title: 'Home' } });
  expect(await resolveSelect.getEntityRecord('root', 'site')).toEqual({ title: 'Home' });
});

test('a record’s key leads to no other path', async () => {
  const { requests, resolveSelect, select } = openSite({});
  const read = (key: string) => resolveSelect.getEntityRecord('postType', 'qz_block', key);
  // This key is refused before a request is made: the read still settles, and the failure is
  // recorded under the same arguments.
  await read('../users/1');
  const outside = ['postType', 'qz_block', '../users/1'];
  expect(select.hasResolutionFailed('getEntityRecord', outside)).toBe(true);
  await read('1?_method=x');
  await read('constructor');
  expect(requests.map(({ path }) => path)).toEqual([
    '/qz/v2/blocks/1%3F_method%3Dx',
    '/qz/v2/blocks/constructor',
  ]);
  // The site had no answer for this key, so a plain property lookup would find the constructor
  // that objects inherit.
  expect(select.getEntityRecord('postType', 'qz_block', 'constructor')).toBeUndefined();
});

test('one request tells what the user may do with a resource', async () => {
  const { requests, select, resolveSelect } = openSite({
    'OPTIONS /qz/v2/posts/3': { headers: new Headers({ allow: 'GET, POST' }) },
  });
  await Promise.all([
    resolveSelect.canUser('read', 'posts', 3),
    resolveSelect.canUser('update', 'posts', 3),
  ]);
  const actions = ['create', 'read', 'update', 'delete'];
  // The Allow header decides: GET permits reading and POST creating. POST doesn't count as leave
  // to update, and deleting isn't listed either.
  expect(actions.map((action) => select.canUser(action, 'posts', 3))).toEqual([
    true,
    true,
    false,
    false,
  ]);
  expect(requests).toHaveLength(1);
  // Without an answer the permission stays undefined, which differs from a refusal.
  expect(await resolveSelect.canUser('create', 'media')).toBeUndefined();
});

test('an embed preview has what can be used of the answer, and a failed one is false', async () => {
  const { select, resolveSelect } = openSite({
    'GET /oembed/1.0/proxy?url=https://gone.example': { code: 404 },
    'GET /oembed/1.0/proxy?url=https://odd.example': { html: '<p>', type: 5, provider_url: null },
    'GET /oembed/1.0/proxy?url=https://text.example': 'Not today',
    'GET /oembed/1.0/proxy?url=u': { html: '<a href="u">u</a>' },
  });
  expect(await resolveSelect.getEmbedPreview('https://gone.example')).toBe(false);
  expect(select.isRequestingEmbedPreview('https://gone.example')).toBe(false);
  // The numeric type and the null provider_url fail their field checks and are dropped, while the
  // usable html is kept. An answer that is no record at all, as below, gives false.
  expect(await resolveSelect.getEmbedPreview('https://odd.example')).toEqual({ html: '<p>' });
  expect(await resolveSelect.getEmbedPreview('https://text.example')).toBe(false);
  await resolveSelect.getEmbedPreview('u');
  // HTML that is nothing but a link to the address itself counts as a fallback, not as a real
  // preview.
  expect(select.isPreviewEmbedFallback('u')).toBe(true);
});

test('post types are described by the site when nobody has named them', async () => {
  const { core, resolveSelect, select } = openSite({
    'GET /qz/v2/taxonomies?context=view': {
      category: { name: 'Categories', rest_base: 'categories' },
    },
    'GET /qz/v2/categories?context=edit': [{ id: 1, name: 'News' }],
  });
  // The taxonomy isn't configured at first, so the list of taxonomies is fetched before the
  // records, and its rest_base gives their path.
  expect(await resolveSelect.getEntityRecords('taxonomy', 'category')).toHaveLength(1);
  core.addEntities(select.getEntitiesConfig('taxonomy'));
  // Adding an entity of a known kind and name again leaves the configuration as it was, without a
  // second row.
  expect(select.getEntitiesConfig('taxonomy')).toHaveLength(1);
});

test('link suggestions join what the sources answer', async () => {
  const search = (type: string) => `GET /qz/v2/search?search=a&per_page=3&type=${type}`;
  openSite({
    [search('post')]: [
      { id: 1, url: 'u1', title: 'Tom &amp; J', type: 'post', subtype: 'page' },
      { id: 2, url: 'u2', title: '', type: 'post' },
      { id: 3, url: 'javascript:fail()', title: 'X', type: 'post' },
    ],
    'GET /qz/v2/media?search=a&per_page=3': [
      { id: 9, type: 'attachment', source_url: 'm', title: { rendered: 'M' } },
      { id: 10, type: 'attachment', source_url: 'n', title: { rendered: 'N' } },
    ],
  });
  // The script address is dropped before the list is cut to perPage: 1, 2, 9 and 10 remain, and
  // the first three are kept. Cutting first would have lost 9. A subtype goes before the type, and
  // an empty title gets a placeholder.
  expect(await fetchLinkSuggestions('a', { perPage: 3 })).toEqual([
    { id: 1, url: 'u1', title: 'Tom & J', type: 'page', kind: 'post-type' },
    { id: 2, url: 'u2', title: '(no title)', type: 'post', kind: 'post-type' },
    { id: 9, url: 'm', title: 'M', type: 'attachment', kind: 'media' },
  ]);
});

test('details of an address are asked for once', async () => {
  const url = 'https://example.org/a';
  const { requests } = openSite({
    [`GET /qz-block-editor/v1/url-details?url=${url}`]: { title: 'A' },
  });
  await fetchUrlData(url);
  expect(await fetchUrlData(url)).toEqual({ title: 'A' });
  expect(requests).toHaveLength(1);
  // The rejections are plain strings rather than Error objects, so toBe compares the whole
  // message.
  await expect(fetchUrlData('ftp://example.org')).rejects.toBe(
    'ftp://example.org does not have a valid protocol. URLs must be "http" based',
  );
  await expect(fetchUrlData('example')).rejects.toBe('example is not a valid URL.');
});
