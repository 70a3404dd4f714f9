import { BlockValueSync } from '@/canvas/provider/block-value-sync';
import { createBlock, registerBlockType } from '@/content';
import { blockEditorStore } from '@/document';
import { coreStore, getEditedPostTypes } from '@/entities';
import { createRegistry } from '@/platform';
import { editorStore, interfaceStore, preferencesStore } from '@/post';
import { report } from './measure';

registerBlockType('bench/text', {
  title: 'Text',
  attributes: { content: { type: 'string' } },
  save: () => null,
});

/** A post on the canvas; gives a function that types letters and measures one, in milliseconds. */
function openPost(length: number) {
  const registry = createRegistry([
    coreStore,
    blockEditorStore,
    preferencesStore,
    interfaceStore,
    editorStore,
  ]);
  const post = { id: 1, type: 'post', title: { raw: '' } };
  const blocks = Array.from({ length }, (_, at) => createBlock('bench/text', { content: `${at}` }));
  const { setupEditor, resetEditorBlocks } = registry.dispatch(editorStore);
  const { getEditorBlocks } = registry.select(editorStore);
  registry.dispatch(coreStore).addEntities(getEditedPostTypes());
  registry.dispatch(coreStore).receiveEntityRecords('postType', 'post', post);
  setupEditor(post);
  resetEditorBlocks(blocks, { __unstableShouldCreateUndoLevel: false });

  const sync = new BlockValueSync(registry);
  const render = () =>
    sync.update({
      value: getEditorBlocks(),
      onChange: (changed, { selection }) => resetEditorBlocks(changed, { selection }),
      onInput: (changed, { selection }) =>
        resetEditorBlocks(changed, { selection, __unstableShouldCreateUndoLevel: false }),
    });
  render();
  const { clientId } = blocks[length >> 1];
  let letters = 0;
  return () => {
    const start = performance.now();
    for (let letter = 0; letter < 100; letter++) {
      const content = `text ${++letters}`;
      registry.dispatch(blockEditorStore).updateBlockAttributes(clientId, { content });
      render();
    }
    return (performance.now() - start) / 100;
  };
}

// A list of the post's blocks is copied for each letter; nothing else depends on their number. The
// quickest sample counts: whatever else the machine does only adds to it.
for (const length of [10, 5000]) {
  const samples = Array.from({ length: 60 }, openPost(length));
  const name = `a letter from the canvas to a post of ${length} blocks, milliseconds`;
  report(name, Math.min(...samples), 0.2);
}
