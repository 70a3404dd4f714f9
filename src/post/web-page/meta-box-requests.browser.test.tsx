/*
 * Runs meta box saving from end to end in a browser: real forms on the page, real stores in one
 * registry, and a fetch handler that records what is sent to the boxes' address. The steps build
 * on each other, since the boxes can be initialized only after the editor is set up, and requests
 * follow only once boxes have been registered.
 */
import { expect, test, vi } from 'vitest';
import { blockEditorStore } from '@/document';
import { coreStore, getEditedPostTypes } from '@/entities';
import { noticesStore } from '@/notices';
import { type ApiFetchOptions, createRegistry, setFetchHandler } from '@/platform';
import { editPostStore } from '../edit-post';
import { editorStore } from '../editor';
import { interfaceStore } from '../interface';
import { preferencesStore } from '../preferences';

test('meta boxes are sent after every full save', async () => {
  document.body.innerHTML = `
    <form class="metabox-base-form"><input name="nonce" value="n" /></form>
    <form class="metabox-location-side"><input name="color" value="hidden" /></form>
    <div class="edit-post-meta-boxes-area is-side">
      <form class="metabox-location-side"><input name="color" value="red" /></form>
    </div>
    <div id="metaboxes"><form class="metabox-location-normal"><input name="size" value="9" /></form></div>`;
  const triggerSave = vi.fn();
  Object.assign(window, { _qzMetaBoxUrl: '/boxes', classicEditor: { triggerSave } });
  const sent: ApiFetchOptions[] = [];
  setFetchHandler(async (options) => {
    // The post's own requests pass through this handler too, so only those for the boxes are
    // recorded.
    if (options.url === '/boxes') sent.push(options);
    return { id: 1, status: 'draft' };
  });
  const stores = [noticesStore, coreStore, blockEditorStore, preferencesStore, interfaceStore];
  const registry = createRegistry([...stores, editorStore, editPostStore]);
  const screen = registry.dispatch(editPostStore);
  const select = registry.select(editPostStore);
  const editor = registry.dispatch(editorStore);
  registry.dispatch(coreStore).addEntities(getEditedPostTypes());
  const post = { id: 1, type: 'post', status: 'draft', author: 7, sticky: false };
  registry.dispatch(coreStore).receiveEntityRecords('postType', 'post', post);

  screen.initializeMetaBoxes();
  // The first call came before the editor was ready and returned without marking anything as done,
  // which is what lets the second call succeed.
  expect(select.areMetaBoxesInitialized()).toBe(false);
  editor.setupEditor(post);
  screen.initializeMetaBoxes();
  screen.setAvailableMetaBoxesPerLocation({ side: [{ id: 'a' }], normal: [{ id: 'b' }], top: [] });
  await editor.savePost({ isAutosave: true });
  expect(sent).toEqual([]);
  await editor.savePost();
  expect(triggerSave).toHaveBeenCalledOnce();
  expect(sent).toMatchObject([{ method: 'POST', parse: false }]);
  expect(select.isSavingMetaBoxes()).toBe(false);
  // The order is base form, side, normal, then post fields. The side form outside the visible
  // area, with "hidden", loses to the one inside it, and sticky is left out because it is false.
  expect([...(sent[0].body as FormData)]).toEqual([
    ['nonce', 'n'],
    ['color', 'red'],
    ['size', '9'],
    ['post_author', '7'],
  ]);
});
