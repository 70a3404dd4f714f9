/*
 * Gives tests a small block type and a post that is ready to edit. Importing it registers the
 * block type and makes it the default; openPost then builds a separate registry for each call and
 * returns it with the editor's actions, its selectors and the record.
 */
import { createBlock, registerBlockType, setDefaultBlockName } from '@/content';
import { blockEditorStore } from '@/document';
import { coreStore, getEditedPostTypes } from '@/entities';
import { noticesStore } from '@/notices';
import { createRegistry } from '@/platform';
import { editorStore } from './editor';
import { interfaceStore } from './interface';
import { preferencesStore } from './preferences';

registerBlockType('core/note', {
  title: 'Note',
  attributes: { text: { type: 'string', source: 'text', selector: 'p', default: '' } },
  save: ({ attributes }) => attributes.text,
});
setDefaultBlockName('core/note');
export const note = (text: string) => createBlock('core/note', { text });

/** Makes new stores with a post in them. */
export function openPost(post: object = {}) {
  const registry = createRegistry([
    noticesStore,
    coreStore,
    blockEditorStore,
    preferencesStore,
    interfaceStore,
    editorStore,
  ]);
  // Given fields replace the defaults whole, so a title must come in its { raw } form.
  const record = { id: 1, type: 'post', status: 'draft', title: { raw: 'T' }, ...post };
  const editor = registry.dispatch(editorStore);
  // The post types go in first, because the session and the record that follow refer to them.
  registry.dispatch(coreStore).addEntities(getEditedPostTypes());
  editor.startEditingSession('post', 1);
  registry.dispatch(coreStore).receiveEntityRecords('postType', 'post', record);
  editor.setupEditor(record);
  return { registry, editor, select: registry.select(editorStore), record };
}
