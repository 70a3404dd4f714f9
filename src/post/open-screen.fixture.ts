/*
 * Builds a new registry for tests of the editor's screen and returns it with the screen's actions
 * and with selectors for the screen and the preferences. No post is set up here.
 */
import { blockEditorStore } from '@/document';
import { coreStore } from '@/entities';
import { createRegistry } from '@/platform';
import { editPostStore } from './edit-post';
import { editorStore } from './editor';
import { interfaceStore } from './interface';
import { preferencesStore } from './preferences';
import { editPostPreferences } from './screen-preferences';

/** Makes new stores with the preferences that the editor starts with. */
export function openScreen() {
  const registry = createRegistry([
    coreStore,
    blockEditorStore,
    preferencesStore,
    interfaceStore,
    editorStore,
    editPostStore,
  ]);
  // The scope is core/edit-post, the same one in which startEditingSession sets editorMode.
  registry.dispatch(preferencesStore).setDefaults('core/edit-post', editPostPreferences);
  return {
    registry,
    screen: registry.dispatch(editPostStore),
    select: registry.select(editPostStore),
    preferences: registry.select(preferencesStore),
  };
}
