/*
 * Runs the site-saving store against canned answers, following one draft from loading, through
 * edits and a lock, to a local and then a sent autosave. The steps build on each other, so their
 * order matters.
 */
import { expect, test } from 'vitest';
import { blockEditorStore } from '@/document';
import { coreStore, getEditedPostTypes } from '@/entities';
import { noticesStore } from '@/notices';
import { createReduxStore, createRegistry, setFetchHandler } from '@/platform';
import { localAutosaveGet, siteSavingStoreConfig } from './site-saving';

test('without a host, autosaves go to the site or stay on the device', async () => {
  const answers: Record<string, unknown> = {
    '/qz/v2/users/me': { id: 7 },
    '/qz/v2/types/post?context=edit': { slug: 'post', rest_base: 'posts' },
    '/qz/v2/posts/1/autosaves?context=edit': [{ author: 7, title: { raw: 'A' }, excerpt: 'x' }],
    '/qz/v2/posts/1/autosaves': { id: 9, author: 7, title: { raw: 'B' } },
  };
  // Answers depend on the path alone: the one without `?context=edit` serves the autosave that is
  // sent.
  setFetchHandler(async ({ path }) => answers[path!]);
  const siteSavingStore = createReduxStore('core/editor', siteSavingStoreConfig);
  const registry = createRegistry([noticesStore, coreStore, blockEditorStore, siteSavingStore]);
  const core = registry.dispatch(coreStore);
  const post = { id: 1, type: 'post', status: 'draft', title: { raw: 'T' }, excerpt: 'x' };
  core.addEntities(getEditedPostTypes());
  core.receiveEntityRecords('postType', 'post', post);
  const editor = registry.dispatch(siteSavingStore);
  const select = registry.select(siteSavingStore);
  editor.setupEditor(post);
  // The kept autosave is looked up by the user's id, so the user must be there first.
  await registry.resolveSelect(coreStore).getCurrentUser();
  // Still false, as the autosaves have not been fetched.
  expect(select.isEditedPostAutosaveable()).toBe(false);
  await registry.resolveSelect(coreStore).getAutosaves('post', 1);
  editor.editPost({ title: 'A' });
  // Title `A` and excerpt `x` equal the kept autosave, though the post itself has title `T`.
  expect(select.isEditedPostAutosaveable()).toBe(false);
  editor.editPost({ title: 'B' });
  expect(select.isEditedPostAutosaveable()).toBe(true);
  editor.lockPostAutosaving('upload');
  expect(select.isEditedPostAutosaveable()).toBe(false);

  // The lock is still held: it turns the selector false but does not stop a direct call.
  await editor.autosave({ local: true });
  expect(localAutosaveGet(1, false)).toBe('{"post_title":"B","content":"","excerpt":"x"}');
  expect(registry.select(coreStore).getAutosaves('post', 1)).toHaveLength(1);
  await editor.autosave();
  // The answer with id 9 takes the place of the earlier one by the same author, 7.
  expect(registry.select(coreStore).getAutosaves('post', 1)).toMatchObject([{ id: 9 }]);
});
