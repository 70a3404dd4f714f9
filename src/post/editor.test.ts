/*
 * Runs the post editor's store through its main life: before a post exists, while it is edited,
 * when it is set up again, and when another session begins. The first test uses a bare registry
 * and the others start from openPost, so no stores are shared between them. Expectations read
 * through the selectors, which join this store's post id with the edits held by the entity store.
 */
import { expect, test, vi } from 'vitest';
import { blockEditorStore } from '@/document';
import { coreStore } from '@/entities';
import { createPostMemory, createRegistry } from '@/platform';
import { editorStore } from './editor';
import { connectHost } from './host';
import { note, openPost } from './open-post.fixture';
import { preferencesStore } from './preferences';

test('before a post is set up there is nothing, and always the same', () => {
  const select = createRegistry([coreStore, editorStore]).select(editorStore);
  expect(select.__unstableIsEditorReady()).toBe(false);
  // Both answers are the same empty object, not two equal ones, so a reader that compares by
  // reference sees no change.
  expect(select.getCurrentPost()).toBe(select.getPostEdits());
  expect(select.getEditorBlocks()).toBe(select.getEditorBlocks());
  expect(select.getEditedPostContent()).toBe('');
  expect(select.getEditorSettings()).toMatchObject({
    autosaveInterval: 1,
    allowedBlockTypes: true,
  });
});

test('the post is edited, undone and written when somebody asks', () => {
  const { editor, select } = openPost({ meta: { a: 1, b: 2 }, content: { raw: 'as stored' } });
  expect(select.getEditedPostContent()).toBe('as stored');
  editor.editPost({ title: 'A', meta: { b: 3 } });
  expect(select.getEditedPostAttribute('title')).toBe('A');
  expect(select.getCurrentPostAttribute('title')).toBe('T');
  // Meta is merged by key: b goes from 2 to 3 and the untouched a stays 1.
  expect(select.getEditedPostAttribute('meta')).toEqual({ a: 1, b: 3 });

  const blocks = [note('one'), note('two')];
  // Without an undo level the blocks are stored with no content edit, so the post does not count
  // as changed, though its text already comes from the blocks.
  editor.resetEditorBlocks(blocks, { __unstableShouldCreateUndoLevel: false });
  expect(select.hasChangedContent()).toBe(false);
  expect(select.getEditedPostContent()).toContain('two');
  // The same array again just closes an undo step. A new array, as in the next call, also sets
  // content and so counts as a change.
  editor.resetEditorBlocks(blocks);
  expect(select.hasChangedContent()).toBe(false);
  editor.resetEditorBlocks([note('')]);
  expect([select.hasChangedContent(), select.isEditedPostEmpty()]).toEqual([true, true]);
  editor.undo();
  expect(select.getEditorBlocks()).toEqual(blocks);
  // The second step back reaches the title edit, the first one made, and leaves the history empty.
  editor.undo();
  expect([select.getEditedPostAttribute('title'), select.hasEditorUndo()]).toEqual(['T', false]);
});

test('a post is set up with edits only when they differ', () => {
  const { editor, select, record } = openPost();
  editor.setupEditor(record, { title: 'T' });
  expect(select.getPostEdits()).toEqual({});
  // One differing field is enough to pass both on, yet the title, equal to the stored one, does
  // not stay as an edit.
  editor.setupEditor(record, { title: 'T', excerpt: 'x' });
  expect(select.getPostEdits()).toEqual({ excerpt: 'x' });
  // The template is applied because the status is auto-draft; the record has no content, so the
  // blocks start from an empty text.
  editor.setupEditor({ ...record, status: 'auto-draft' }, undefined, [['core/note']]);
  expect(select.getEditorBlocks()).toMatchObject([{ name: 'core/note' }]);
});

test('the host hears of a change, and another session starts clean', () => {
  const editorDidAutosave = vi.fn();
  connectHost({ editorDidAutosave });
  const { registry, editor, select } = openPost();
  editor.autosave();
  expect(editorDidAutosave).toHaveBeenCalledWith();
  editor.editPost({ title: 'A' });
  editor.togglePostTitleSelection();
  registry.dispatch(blockEditorStore).resetBlocks([note('old')]);
  registry.dispatch(preferencesStore).set('core/edit-post', 'editorMode', 'text');
  // This memory belongs to no registry; startEditingSession empties it through forgetPost.
  const memory = createPostMemory<string>().set('old', true);
  editor.startEditingSession('post', 1);
  expect(memory.size).toBe(0);
  expect(registry.select(blockEditorStore).getBlocks()).toEqual([]);
  expect(registry.select(preferencesStore).get('core/edit-post', 'editorMode')).toBe('visual');
  expect([select.hasEditorUndo(), select.isPostTitleSelected()]).toEqual([false, false]);
  expect(select.getPostEdits()).toEqual({});
});
