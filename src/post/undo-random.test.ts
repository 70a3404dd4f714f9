/*
 * Plays random edits on a small document and checks that undo and redo lead to states the user has
 * already seen. Blocks are changed on the canvas, and report() carries the result to the post,
 * where the history is kept. After undo or redo the way is reversed: the canvas is refilled from
 * the post. Leaving out either step would let the two copies drift apart.
 */
import { expect, test } from 'vitest';
import { type Block, createBlock, registerBlockType } from '@/content';
import { blockEditorStore } from '@/document';
import { coreStore, getEditedPostTypes } from '@/entities';
import { createRegistry } from '@/platform';
import { Random, seed } from '@/testing';
import { editorStore } from './editor';
import { interfaceStore } from './interface';
import { preferencesStore } from './preferences';

registerBlockType('core/note', {
  title: 'Note',
  attributes: { text: { type: 'string', source: 'html', selector: 'p', default: '' } },
  // Joining "ab" and "cd" gives "abcd"; the box type below has no such function.
  merge: (first, second) => ({ text: first.text + second.text }),
  save: ({ attributes }) => attributes.text,
});
registerBlockType('core/box', { title: 'Box', save: () => null });

const note = (text: string) => createBlock('core/note', { text });

/**
 * The record type is registered before the record arrives, and the blocks are put into the post
 * before the canvas shows them. Their edit is kept out of the history by undoIgnore, so that
 * undoing everything ends at these blocks and not at a post without them.
 */
function openPost(blocks: readonly Block[]) {
  const registry = createRegistry([
    coreStore,
    blockEditorStore,
    preferencesStore,
    interfaceStore,
    editorStore,
  ]);
  const post = { id: 1, type: 'post', status: 'draft', title: { raw: 'T' } };
  const editor = registry.dispatch(editorStore);
  const select = registry.select(editorStore);
  const canvas = registry.dispatch(blockEditorStore);
  const shown = registry.select(blockEditorStore);
  registry.dispatch(coreStore).addEntities(getEditedPostTypes());
  editor.startEditingSession('post', 1);
  registry.dispatch(coreStore).receiveEntityRecords('postType', 'post', post);
  editor.setupEditor(post);
  const edits = { blocks };
  registry.dispatch(coreStore).editEntityRecord('postType', 'post', 1, edits, { undoIgnore: true });
  canvas.resetBlocks(blocks);
  return {
    editor,
    canvas,
    shown,
    select,
    /** Hands a change of the canvas on to the post. */
    report() {
      // A persistent change is reported even if the list of blocks is the same, since the end of a
      // step must still be able to create an undo level.
      const isPersistent = shown.isLastBlockChangePersistent();
      const changed = shown.getBlocks();
      if (changed !== select.getEditorBlocks() || isPersistent)
        editor.resetEditorBlocks(changed, { __unstableShouldCreateUndoLevel: isPersistent });
    },
    travel(direction: 'undo' | 'redo') {
      editor[direction]();
      canvas.resetBlocks(select.getEditorBlocks());
    },
    /** What the user sees, as text. */
    get document() {
      // The ids are part of the text, so a block that comes back with the same words but another
      // id counts as a different document.
      const texts = (list: readonly Block[]): unknown =>
        list.map(({ clientId, attributes, innerBlocks }) =>
          innerBlocks.length > 0 ? [clientId, texts(innerBlocks)] : [clientId, attributes.text],
        );
      return JSON.stringify([select.getEditedPostAttribute('title'), texts(shown.getBlocks())]);
    },
  };
}

test('whatever was done to the blocks, undo and redo show what the user has seen', () => {
  // Each run has its own seed, the base plus the run's number, so a failure can be repeated from
  // the two numbers in its message.
  for (let run = 0; run < 40; run++) {
    const { number: random, pick } = new Random(seed + run);
    const box = createBlock('core/box', {}, [note('ab'), note('cd')]);
    const post = openPost([box, note('ef'), note('gh')]);
    const { canvas, shown } = post;
    canvas.updateBlockListSettings(box.clientId, {});
    const opened = post.document;
    const seen = new Set([opened]);

    const containers = ['', box.clientId];
    // The filter drops the box, which has no text, and notes whose text is empty. None may be
    // left, in which case the loop below inserts one instead.
    const pickNote = () => {
      const notes = containers
        .flatMap((id) => shown.getBlocks(id))
        .filter((b) => b.attributes.text);
      return pick(notes);
    };
    const insert = () => canvas.insertBlock(note('new'), random(3), pick(containers));
    const operations: readonly ((block: Block, text: string) => void)[] = [
      ({ clientId }, text) => canvas.updateBlockAttributes(clientId, { text: `${text}x` }),
      ({ clientId }, text) => canvas.updateBlockAttributes(clientId, { text: `${text}y` }),
      () => canvas.endStep(),
      (block, text) => {
        // Cutting "cd" at 1 leaves "c" in a block with the old id and puts "d" into a new one. A
        // cut at 0 leaves the first one empty.
        const at = random(text.length);
        const first = { ...block, attributes: { text: text.slice(0, at) } };
        canvas.replaceBlocks(block.clientId, [first, note(text.slice(at))]);
      },
      ({ clientId }) => {
        const previous = shown.getPreviousBlockClientId(clientId);
        canvas.selectionChange(clientId, 'text', 0, 0);
        if (previous) canvas.mergeBlocks(previous, clientId);
      },
      () => insert(),
      ({ clientId }) => canvas.removeBlock(clientId, false),
      ({ clientId }) => {
        const from = shown.getBlockRootClientId(clientId) ?? '';
        canvas.moveBlocksToPosition([clientId], from, pick(containers), random(3));
      },
    ];

    const travel = (direction: 'undo' | 'redo') => {
      post.travel(direction);
      expect(seen, `SEED=${seed}, run ${run}: ${direction}`).toContain(post.document);
    };
    for (let step = 0; step < 40; step++) {
      // There are eight operations, so the choices run from 0 to 13: 8 and 9 edit the title, 10
      // and 12 redo, 11 and 13 undo.
      const choice = random(operations.length + 6);
      if (choice < operations.length) {
        const block = pickNote();
        if (block) operations[choice](block, block.attributes.text);
        else insert();
        // Title edits go straight to the post; changes of the blocks reach it through this call.
        post.report();
      } else if (choice === operations.length) post.editor.editPost({ title: `${step}` });
      else if (choice === operations.length + 1)
        post.editor.editPost({ title: `${step}` }, { isTyping: true });
      else travel(choice % 2 ? 'undo' : 'redo');
      seen.add(post.document);
    }

    // Redoing to the end first makes `last` the newest state of the history. Undoing all of it
    // must then give the opened document exactly, and redoing all of it must give `last` again.
    while (post.select.hasEditorRedo()) travel('redo');
    const last = post.document;
    while (post.select.hasEditorUndo()) travel('undo');
    expect(post.document).toBe(opened);
    while (post.select.hasEditorRedo()) travel('redo');
    expect(post.document).toBe(last);
  }
});
