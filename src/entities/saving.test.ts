/*
 * Runs the store's save, delete, batch and edit actions against a site that openSite stands in
 * for; its argument maps a method and path to an answer, or to a function that makes one. The save
 * tests receive a record as what the site holds, edit it, save, and compare the requests and the
 * selectors with what is expected. Together they settle which edits are sent, which ones an answer
 * clears and which wait for the next save.
 */
import { expect, test } from 'vitest';
import { createBlock, registerBlockType } from '@/content';
import { computeContent, readContent } from './entity-config';
import { openSite } from './site.fixture';

const post = ['postType', 'post', 5] as const;

registerBlockType('core/typed', {
  title: 'Typed',
  attributes: { content: { type: 'string' } },
  // A typed block saves no markup of its own, so its text can turn up only among the block's
  // attributes. That is why the tests below look for the text in double quotes.
  save: () => null,
});

test('a save sends the edits, computed ones too, and clears them', async () => {
  const { requests, core, select } = openSite({
    'PUT /qz/v2/posts/5': { id: 5, title: { raw: 'B' }, content: { raw: 'changed by the site' } },
  });
  core.receiveEntityRecords('postType', 'post', { id: 5, title: { raw: 'A' }, content: 'old' });
  core.editEntityRecord(...post, { blocks: ['x'] });
  // Blocks alone are nothing to send: the list of requests checked below has a single entry, the
  // one of the second save.
  expect(await core.saveEditedEntityRecord(...post)).toBeUndefined();

  // The function is called at the time of saving with the edited record, so the blocks ['x']
  // become the content 'x' in the request.
  core.editEntityRecord(...post, { title: 'B', content: (record: any) => record.blocks.join() });
  const dirty = [{ key: 5, title: '', name: 'post', kind: 'postType' }];
  expect(select.__experimentalGetDirtyEntityRecords()).toEqual(dirty);
  const reference = select.getReferenceByDistinctEdits();
  await core.saveEditedEntityRecord(...post);
  expect(requests).toMatchObject([
    { method: 'PUT', path: '/qz/v2/posts/5', data: { id: 5, title: 'B', content: 'x' } },
  ]);
  // Title and content are gone from the edits although the site answered with another content than
  // the 'x' it was sent. The blocks stay, as they were never sent.
  expect(select.getEntityRecordEdits(...post)).toEqual({ blocks: ['x'] });
  expect(select.getEditedEntityRecord(...post).content).toBe('changed by the site');
  // Compared by identity: a save, unlike an edit, must not give a new reference.
  expect(select.getReferenceByDistinctEdits()).toBe(reference);
});

test('what is edited during a save is still to be saved', async () => {
  const { core, select } = openSite({
    'PUT /qz/v2/posts/5'() {
      // This runs while the request is under way. 'A' is what the record held before the save, but
      // the answer makes the site's title 'B', so 'A' has to count as an edit afterwards.
      core.editEntityRecord(...post, { title: 'A', blocks: [createBlock('core/typed')] });
      return { id: 5, title: 'B', content: 'sent' };
    },
  });
  core.receiveEntityRecords('postType', 'post', { id: 5, title: 'A' });
  core.editEntityRecord(...post, { title: 'B', blocks: [], content: () => 'sent' });
  await core.saveEditedEntityRecord(...post);
  expect(select.getEntityRecordNonTransientEdits(...post)).toMatchObject({ title: 'A' });
  // The content sent came from a function that knew nothing of the new block. The blocks edited
  // meanwhile must win over the 'sent' in the answer.
  expect(readContent(select.getEditedEntityRecord(...post))).toContain('typed');
});

const typed = (content: string) => ({ blocks: [createBlock('core/typed', { content })] });
/**
 * Answers with the very data it was sent, so after the save the site holds what was edited.
 */
const takesAll = { 'PUT /qz/v2/posts/5': ({ data }: any) => data };
test.each([
  ['typed after a failed save', {}, (core: any) => core.editEntityRecord(...post, typed('one'))],
  ['typed after a save', takesAll, (core: any) => core.editEntityRecord(...post, typed('one'))],
  ['undone after a save', takesAll, (core: any) => core.undo()],
])('what is %s goes with the next one', async (_, answers, change) => {
  const { requests, core } = openSite(answers);
  core.receiveEntityRecords('postType', 'post', { id: 5 });
  core.editEntityRecord(...post, { ...typed('one'), content: computeContent });
  core.editEntityRecord(...post, { title: 'A' });
  // The undo case depends on this being the last edit: undoing it after the save brings back the
  // blocks with 'one', which the second request must then carry.
  core.editEntityRecord(...post, typed('one two'));
  await core.saveEditedEntityRecord(...post);
  change(core);
  await core.saveEditedEntityRecord(...post);
  // The lengths must match too, so the first save is expected to send a request even where it
  // fails.
  expect(requests.map(({ data }: any) => data.content)).toEqual([
    expect.stringContaining('"one two"'),
    expect.stringContaining('"one"'),
  ]);
});

test('saves that wait for each other leave the site with the latest edit', async () => {
  const pause = () => new Promise((resolve) => setTimeout(resolve));
  let site = '';
  const { core, select } = openSite({
    async 'PUT /qz/v2/posts/5'({ data }: any) {
      // An answer takes five turns while the loop below starts a new save after one, so the saves
      // for 'C' and 'D' are asked for while the one for 'B' is still running.
      for (let turn = 0; turn < 5; turn++) await pause();
      site = data.title;
      return { id: 5, title: site };
    },
  });
  core.receiveEntityRecords('postType', 'post', { id: 5, title: 'A' });
  const saves: Promise<unknown>[] = [];
  for (const title of ['B', 'C', 'D']) {
    core.editEntityRecord(...post, { title });
    saves.push(core.saveEditedEntityRecord(...post));
    await pause();
  }
  await Promise.all(saves);
  expect([site, select.getEditedEntityRecord(...post).title]).toEqual(['D', 'D']);
});

test('a failed save is recorded, and fails only when asked to', async () => {
  const { core, select } = openSite({ 'PUT /qz/v2/posts/5': { code: 500, message: 'down' } });
  const record = { id: 5, title: 'A' };
  expect(await core.saveEntityRecord('postType', 'post', record)).toBeUndefined();
  expect(select.getLastEntitySaveError(...post)).toMatchObject({ message: 'down' });
  const save = core.saveEntityRecord('postType', 'post', record, { throwOnError: true });
  await expect(save).rejects.toMatchObject({ code: 500 });
  // The failure must also end the saving state, or the record would seem to be saving for good.
  expect(select.isSavingEntityRecord(...post)).toBe(false);
});

// The id in the answer decides: 60 is not the post's own 5, so the answer is listed as an autosave
// and the post keeps its title. With 5 the post itself takes the title 'B' and no autosave is
// listed.
test.each([
  ['another record', { id: 60, author: 2 }, 'Auto Draft', 60],
  ['the post itself', { id: 5, title: 'B', author: 2 }, 'B', undefined],
])('an autosave may be stored as %s', async (_, answer, title, autosaveId) => {
  const { requests, core, select } = openSite({
    'GET /qz/v2/users/me': { id: 2 },
    'GET /qz/v2/types/post?context=edit': { slug: 'post', rest_base: 'posts' },
    'GET /qz/v2/posts/5/autosaves?context=edit': [],
    'POST /qz/v2/posts/5/autosaves': answer,
  });
  const stored = { id: 5, type: 'post', status: 'draft', title: { raw: 'Auto Draft' }, menu: 1 };
  core.receiveEntityRecords('postType', 'post', stored);
  const record = { id: 5, title: 'B', menu: 2 };
  await core.saveEntityRecord('postType', 'post', record, { isAutosave: true });
  // The record to save names no status, so 'draft' comes from the stored post. Its menu is not
  // sent, and the stored 1 stays in both cases.
  expect(requests.at(-1)?.data).toEqual({ status: 'draft', title: 'B' });
  expect(select.getRawEntityRecord(...post)).toMatchObject({ title, menu: 1 });
  expect(select.getAutosaves('post', 5)?.[0].id).toBe(autosaveId);
});

test('a deleted record leaves the lists', async () => {
  const { core, select } = openSite({ 'DELETE /qz/v2/media/5?force=true': { deleted: true } });
  const all = { per_page: -1 };
  core.receiveEntityRecords('root', 'media', [{ id: 5 }, { id: 6 }], all);
  // The site has no answer for 6, so this deletion fails: it gives false and the list keeps both
  // records.
  expect(await core.deleteMedia(6)).toBe(false);
  expect(select.getEntityRecords('root', 'media', all)).toHaveLength(2);
  expect(await core.deleteMedia(5, { force: true })).toEqual({ deleted: true });
  expect(select.getEntityRecords('root', 'media', all)).toEqual([{ id: 6 }]);
});

test('the results of a batch come in the order of its requests', async () => {
  const { core } = openSite({ 'POST /qz/v2/posts': { id: 1 }, 'DELETE /qz/v2/posts/5': {} });
  const results = await core.__experimentalBatch([
    (batch) => batch.saveEntityRecord('postType', 'post', { title: 'A' }),
    (batch) => batch.deleteEntityRecord('postType', 'post', 5),
  ]);
  expect(results).toEqual([{ id: 1 }, {}]);
});

test('what the site holds by now is no edit', () => {
  const { core, select } = openSite({});
  const received = { id: 5, title: { raw: 'A', rendered: 'B' } };
  core.editEntityRecord(...post, { title: 'A', excerpt: 'x' });
  // A record received for viewing leaves the edits alone, even though its raw title equals the
  // edited one.
  core.receiveEntityRecords('postType', 'post', received, { context: 'view' });
  expect(select.getEntityRecordEdits(...post)).toEqual({ title: 'A', excerpt: 'x' });
  // Without that context the edited 'A' equals the raw title and is dropped. The excerpt stays,
  // since the record received has none.
  core.receiveEntityRecords('postType', 'post', received);
  expect(select.getEntityRecordEdits(...post)).toEqual({ excerpt: 'x' });
});

test('an edit of one member of a merged field keeps the others', () => {
  const { core, select } = openSite({});
  core.receiveEntityRecords('postType', 'post', { id: 5, meta: { a: 1, b: 2 } });
  core.editEntityRecord(...post, { meta: { b: 3 } });
  expect(select.getEditedEntityRecord(...post).meta).toEqual({ a: 1, b: 3 });
  // With b back at the stored 2 the merged value equals the site's, so the whole meta edit
  // disappears rather than staying as an equal copy.
  core.editEntityRecord(...post, { meta: { b: 2 } });
  expect(select.getEntityRecordEdits(...post)).toEqual({});
  expect(() => core.editEntityRecord('postType', 'product', 1, {})).toThrow(
    'The entity being edited (postType, product) does not have a loaded config.',
  );
});
