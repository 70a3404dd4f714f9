/*
 * Saves, trashes and inspects posts through the editor's store, with a fetch handler in place of
 * the server. A test that sends requests installs its handler before it opens the post, then reads
 * the outcome from the notices or the selectors. The tables run one body over many rows, so a new
 * case is usually a new row.
 */
import { expect, test, vi } from 'vitest';
import { blockEditorStore } from '@/document';
import { noticesStore } from '@/notices';
import { addAction, setFetchHandler } from '@/platform';
import { note, openPost } from '../open-post.fixture';

const labels = { item_published: 'Published.', item_updated: 'Updated.', view_item: 'View' };

test.each([
  ['a first publication', 'draft', 'publish', {}, 'success', 'Published.', 'View'],
  ['a published post', 'publish', 'publish', {}, 'success', 'Updated.', 'View'],
  ['a draft', 'draft', 'draft', {}, 'success', 'Draft saved.', 'View Preview'],
  [
    'a failure with a reason',
    'draft',
    'future',
    { message: 'Full' },
    'error',
    'Scheduling failed. Full',
  ],
  ['a failure with markup', 'draft', 'draft', { message: '<p>Full' }, 'error', 'Updating failed.'],
])('the notice after saving %s', async (_, from, to, failure, status, content, action?) => {
  setFetchHandler(async ({ path, method }) => {
    if (path?.startsWith('/qz/v2/types/post')) return { slug: 'post', viewable: true, labels };
    // In the rows that succeed failure is an empty object, so the PUT gets past this check. A row
    // with a message has its PUT rejected with that same object, which is how "Full" gets into the
    // notice.
    if (method !== 'PUT' || 'message' in failure) throw failure;
    return { id: 1, type: 'post', status: to, link: 'here' };
  });
  const { registry, editor } = openPost({ status: from });
  editor.editPost({ status: to });
  await editor.savePost();
  const notices = registry.select(noticesStore).getNotices();
  // Matching against an array also checks its length, so a second notice would fail the test.
  expect(notices).toMatchObject([{ id: 'SAVE_POST_NOTICE_ID', status, content }]);
  // The failure rows have no seventh cell, which leaves action undefined and expects an empty
  // list.
  expect(notices[0].actions).toEqual(action ? [{ label: action, url: 'here' }] : []);
});

test('a save that fails aloud has ended', async () => {
  setFetchHandler(async () => {
    // An empty string is falsy, so code that tested the thrown value for truth would take this
    // failure for a success.
    throw '';
  });
  const { editor, select } = openPost({ link: 'here' });
  await expect(editor.savePost({ throwOnError: true })).rejects.toThrow();
  // The preview link is undefined while a save is pending, so getting an address proves that the
  // finish action was dispatched despite the rejection.
  expect(select.getEditedPostPreviewLink()).toBe('here?preview=true');
});

test('a post that can’t be thrown away stays', async () => {
  setFetchHandler(async () => {
    throw 'Unsupported method: DELETE';
  });
  const { registry, editor } = openPost();
  await editor.trashPost();
  const [notice] = registry.select(noticesStore).getNotices();
  // A bare string has no message property, so the general text is expected and not the string.
  expect(notice).toMatchObject({ id: 'TRASH_POST_NOTICE_ID', content: 'Trashing failed' });
});

/**
 * The dates are worked out when the table is built, not when its row runs. The two-minute row
 * holds as long as less than a minute passes in between.
 */
const inMinutes = (minutes: number) => new Date(Date.now() + minutes * 60000).toISOString();

test.each([
  ['due in half a minute', { status: 'future', date: inMinutes(0.5) }, true, false],
  ['due in two minutes', { status: 'future', date: inMinutes(2) }, false, true],
  ['private', { status: 'private' }, true, false],
  ['a draft', { status: 'draft' }, false, false],
])('a post %s', (_, post, isPublished, isScheduled) => {
  const { select } = openPost(post);
  expect(select.isCurrentPostPublished()).toBe(isPublished);
  expect(select.isCurrentPostScheduled()).toBe(isScheduled);
});

// The second template splits into "/a/", "/b/" and "/c"; the first two pieces are used, so the
// expected address ends after "/b/".
test.each([
  ['/a/%postname%/b', '/a/hello/b'],
  ['/a/%postname%/b/%pagename%/c', '/a/hello/b/'],
  ['/a', '/a'],
  [undefined, null],
])('the permalink of %s', (permalink_template, permalink) => {
  const { select } = openPost({ permalink_template, generated_slug: 'hello' });
  expect(select.getPermalink()).toBe(permalink);
});

test.each([
  [[['core/embed', { providerNameSlug: 'vimeo' }]], 'video'],
  [[['core/image'], ['core/paragraph']], 'image'],
  [[['core/paragraph'], ['core/image']], null],
  [[], null],
])('the format of %j', (blocks, format) => {
  const { editor, select } = openPost();
  const list: any = blocks.map(([name, attributes = {}]) => ({ name, attributes }));
  editor.resetEditorBlocks(list);
  expect(select.getSuggestedPostFormat()).toBe(format);
});

test('operations that moved to the block editor still work and say so once', () => {
  const reported = vi.fn();
  addAction('deprecated', 'test', reported);
  const { registry, editor, select } = openPost();
  const blocks = [note('a')];
  editor.resetBlocks(blocks);
  editor.resetBlocks(blocks);
  expect(select.getBlockCount()).toBe(1);
  expect(registry.select(blockEditorStore).getBlocks()).toEqual(blocks);
  // resetBlocks ran twice but is listed once, and the order is that of first use. Reading the
  // block editor's own store adds no report.
  expect(reported.mock.calls.map(([feature]) => feature)).toEqual([
    "`qz.data.dispatch( 'core/editor' ).resetBlocks`",
    "`qz.data.select( 'core/editor' ).getBlockCount`",
  ]);
});
