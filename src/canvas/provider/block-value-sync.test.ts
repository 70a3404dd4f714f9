/*
 * Checks that a block store and the owner of its blocks stay in step, whichever of them changes
 * and however late lists come back. The first tests bind one store to an owner that only takes
 * notes, so a list returns just when the test passes it to `update`. Others show one record in two
 * containers of the same store. The last plays random edits against a real post and compares both
 * the canvas and the post with a plain model of the undo history.
 */
import { expect, test, vi } from 'vitest';
import { type Block, createBlock, registerBlockType } from '@/content';
import { blockEditorStore } from '@/document';
import { coreStore, getEditedPostTypes } from '@/entities';
import { createRegistry } from '@/platform';
import { editorStore, interfaceStore, preferencesStore } from '@/post';
import { Random, seed } from '@/testing';
import { type BlocksOwner, BlockValueSync } from './block-value-sync';

registerBlockType('test/text', {
  title: 'Text',
  attributes: { content: { type: 'string', default: '' } },
  save: () => null,
});

const text = (content: string, innerBlocks: readonly Block[] = []) =>
  createBlock('test/text', { content }, innerBlocks);
const textsOf = (blocks: readonly Block[]) => blocks.map(({ attributes }) => attributes.content);

/** A store whose blocks are bound to an owner; the owner notes what it is told. */
function bind(value: readonly Block[]) {
  // Without a provider or a view, the test itself decides when the owner's value arrives.
  const registry = createRegistry([blockEditorStore]);
  const select = registry.select(blockEditorStore);
  const dispatch = registry.dispatch(blockEditorStore);
  const reports: { readonly by: string; readonly blocks: readonly Block[] }[] = [];
  const owner = {
    value,
    onChange: (blocks: readonly Block[]) => void reports.push({ by: 'onChange', blocks }),
    onInput: (blocks: readonly Block[]) => void reports.push({ by: 'onInput', blocks }),
  } satisfies BlocksOwner;
  const sync = new BlockValueSync(registry, '');
  sync.update(owner);
  // Typing goes into the first block, so calls in a row change the same attribute of the same
  // block.
  const type = (content: string) =>
    dispatch.updateBlockAttributes(select.getBlockOrder()[0], { content });
  return { registry, select, dispatch, reports, owner, sync, type };
}

// The first letter starts an undo step and goes to `onChange`; the letters after it continue that
// step through `onInput`.
test('lists that come back late take no letter away', () => {
  const { select, reports, owner, sync, type } = bind([text('')]);
  for (const content of ['a', 'ab', 'abc']) type(content);
  expect(reports.map(({ by }) => by)).toEqual(['onChange', 'onInput', 'onInput']);
  // The list with 'a' comes back twice and then the one with 'abc', yet the store keeps 'abc': a
  // list that it reported itself is no news.
  for (const { blocks } of [reports[0], reports[0], reports[2]]) {
    sync.update({ ...owner, value: blocks });
    expect(textsOf(select.getBlocks())).toEqual(['abc']);
  }
  // The same blocks in a new array aren't a list that was reported, so this counts as the owner's
  // own change and replaces 'abc'.
  sync.update({ ...owner, value: [...reports[0].blocks] });
  expect(textsOf(select.getBlocks())).toEqual(['a']);
  expect(reports).toHaveLength(3);
});

// The second `endStep` has nothing left to close, so three reports are expected rather than four.
// The last one passes the identical array, not an equal one.
test('a pause after typing hands over the list that the owner has', () => {
  const { dispatch, reports, type } = bind([text('')]);
  type('a');
  type('ab');
  dispatch.endStep();
  dispatch.endStep();
  expect(reports.map(({ by }) => by)).toEqual(['onChange', 'onInput', 'onChange']);
  expect(reports[2].blocks).toBe(reports[1].blocks);
});

// The batch holds a new step ('a') and its continuation ('ab'). The one report has the final text
// and goes to `onChange`, because the step would be lost otherwise.
test('a batch is one report, and an undo step when anything in it was one', () => {
  const { registry, dispatch, reports, type } = bind([text('')]);
  registry.batch(() => {
    type('a');
    type('ab');
  });
  type('abc');
  // Blocks that are received rather than edited cause no report.
  dispatch.receiveBlocks([text('elsewhere')]);
  expect(reports.map(({ by, blocks }) => [by, ...textsOf(blocks)])).toEqual([
    ['onChange', 'ab'],
    ['onInput', 'abc'],
  ]);
});

test('what views correct by themselves is reported with the next change', () => {
  const { registry, dispatch, select, reports, type } = bind([text('')]);
  const correct = () =>
    dispatch.changeUnasked(() =>
      dispatch.replaceInnerBlocks(select.getBlockOrder()[0], [text('inner')]),
    );
  // Outside a change by the user, a correction stays unreported; inside the batch below, it
  // travels with the typed letter.
  correct();
  expect(reports).toEqual([]);
  registry.batch(() => {
    type('a');
    correct();
  });
  expect(reports.map(({ by, blocks }) => [by, ...textsOf(blocks)])).toEqual([['onChange', 'a']]);
  expect(textsOf(reports[0].blocks[0].innerBlocks)).toEqual(['inner']);
});

test('what is not reported when the view goes is reported then, and nothing later', () => {
  const { registry, sync, reports, type } = bind([text('')]);
  registry.batch(() => {
    type('a');
    // The batch is still open, so 'a' hasn't been reported yet and `stop` has to do it.
    sync.stop();
  });
  type('ab');
  expect(reports.map(({ blocks }) => textsOf(blocks))).toEqual([['a']]);
});

/** Two blocks that show the same record. */
function showTwice() {
  const holders = [text('first holder'), text('second holder')];
  const top = bind(holders);
  const { registry, select } = top;
  const record = { value: [text('one', [text('inner')]), text('two')] as readonly Block[] };
  const syncs = holders.map(({ clientId }) => new BlockValueSync(registry, clientId));
  const render = () => {
    for (const sync of syncs) sync.update(owner);
  };
  const take = vi.fn((value: readonly Block[]) => void Object.assign(record, { value }));
  const owner = { onChange: take, onInput: take } as unknown as BlocksOwner;
  // A getter, so that each `update` reads the record as it is at that moment, including what
  // `take` has just put there.
  Object.defineProperty(owner, 'value', { get: () => record.value });
  render();
  const shown = () => holders.map(({ clientId }) => textsOf(select.getBlocks(clientId)));
  return { ...top, holders, record, syncs, render, take, shown };
}

test('a record that is shown twice stays the same in both places', () => {
  const { select, dispatch, reports, holders, record, render, take, shown } = showTwice();
  const post = select.getBlocks();
  const ids = select.getClientIdsWithDescendants();
  // Two holders, each with 'one', 'inner' and 'two': 2 + 2 × 3 = 8 ids, none shared between the
  // copies.
  expect(new Set(ids).size).toBe(8);

  const [first] = select.getBlocks(holders[1].clientId);
  dispatch.updateBlockAttributes(first.clientId, { content: 'ONE' });
  render();
  // This insertion is refused, as the container has no list settings yet. The same call after the
  // next line succeeds, which leaves one 'three' and, with the edit of 'ONE', two calls of `take`.
  dispatch.insertBlock(text('three'), 2, holders[0].clientId);
  dispatch.updateBlockListSettings(holders[0].clientId, {});
  dispatch.insertBlock(text('three'), 2, holders[0].clientId);
  render();
  expect(shown()).toEqual(Array(2).fill(['ONE', 'two', 'three']));
  expect(textsOf(record.value)).toEqual(['ONE', 'two', 'three']);
  expect(take).toHaveBeenCalledTimes(2);
  expect(select.getClientIdsWithDescendants().slice(0, 4)).toEqual(ids.slice(0, 4));
  // The holders' own list is the identical array, and its owner hears nothing: changes inside them
  // belong to the record.
  expect(select.getBlocks()).toBe(post);
  expect(reports).toEqual([]);
});

test('a container that is removed leaves its record alone, and finds it when it comes back', () => {
  const { select, dispatch, holders, syncs, take, shown } = showTwice();
  const post = select.getBlocks();
  // Removing the container empties it in the store, but the record mustn't be told that its blocks
  // are gone.
  dispatch.removeBlock(holders[0].clientId);
  dispatch.resetBlocks(post);
  expect(shown()).toEqual(Array(2).fill(['one', 'two']));
  dispatch.removeBlock(holders[0].clientId);
  syncs[0].stop();
  expect(take).not.toHaveBeenCalled();
});

const { number: random } = new Random(seed);

// The seed and the round in the message tell which run of random numbers failed.
test(`the post has what the canvas shows, whatever happens (SEED=${seed})`, () => {
  for (let round = 0; round < 40; round++) runRound(`SEED=${seed}, round ${round}`);
});

/** The model: the texts after each undo step, and which of them are shown. */
function runRound(hint: string) {
  const registry = createRegistry([
    coreStore,
    blockEditorStore,
    preferencesStore,
    interfaceStore,
    editorStore,
  ]);
  const canvas = registry.dispatch(blockEditorStore);
  const shown = registry.select(blockEditorStore);
  const post = registry.select(editorStore);
  const { editPost, resetEditorBlocks, setupEditor, undo, redo } = registry.dispatch(editorStore);
  registry.dispatch(coreStore).addEntities(getEditedPostTypes());
  const record = { id: 1, type: 'post', title: { raw: '' } };
  registry.dispatch(coreStore).receiveEntityRecords('postType', 'post', record);
  setupEditor(record);

  // `steps[place]` is what must be shown now. `typedIn` is the block whose typing still continues
  // a step, and `letters` makes each new text unique.
  let steps: (readonly string[])[] = [['a', 'b', 'c']];
  let place = 0;
  let typedIn: string | undefined;
  let letters = 0;
  // No undo level here, so that the first texts are step 0 and undo can't go behind them.
  resetEditorBlocks(
    steps[0].map((content) => text(content)),
    {
      __unstableShouldCreateUndoLevel: false,
    },
  );

  let sync = new BlockValueSync(registry);
  const give = (value: readonly Block[]) =>
    sync.update({
      value,
      selection: post.getEditorSelection(),
      onChange: (blocks, { selection }) => resetEditorBlocks(blocks, { selection }),
      onInput: (blocks, { selection }) =>
        resetEditorBlocks(blocks, { selection, __unstableShouldCreateUndoLevel: false }),
    });
  /** The post's lists that no view has seen: they may come late, but they come in order. */
  const lists: (readonly Block[])[] = [];
  let last = post.getEditorBlocks();
  // Only a new list is queued; other changes in the core store leave `last` as it was.
  registry.subscribe(() => {
    if (post.getEditorBlocks() !== last) lists.push(post.getEditorBlocks());
    last = post.getEditorBlocks();
  }, coreStore);
  const render = (count = lists.length) => lists.splice(0, count).forEach(give);
  give(last);

  const change = (texts: readonly string[], isStep = true) => {
    // A new step drops those that could be redone: at place 1 of three, steps 0 and 1 stay and the
    // new one becomes step 2.
    if (isStep) steps = [...steps.slice(0, ++place), texts];
    else steps = steps.with(place, texts);
  };
  const travel = (by: 1 | -1, go: () => void) => {
    // Late lists are handed over before the move, and its result after it, so that the canvas can
    // be compared at once. At either end of the history the model stays put, and typing may go on
    // in the same step.
    render();
    go();
    render();
    if (!steps[place + by]) return;
    place += by;
    typedIn = undefined;
  };
  const pick = () => random(shown.getBlockCount());

  const happenings: Readonly<Record<string, () => void>> = {
    type() {
      const index = pick();
      const id = shown.getBlockOrder()[index];
      const content = `${steps[place][index]}${++letters}`;
      canvas.selectionChange(id, 'content', content.length, content.length);
      canvas.updateBlockAttributes(id, { content });
      change(steps[place].with(index, content), id !== typedIn);
      typedIn = id;
    },
    pause() {
      canvas.endStep();
      typedIn = undefined;
    },
    insert() {
      const index = pick();
      const content = `new ${++letters}`;
      canvas.insertBlock(text(content), index);
      change(steps[place].toSpliced(index, 0, content));
      typedIn = undefined;
    },
    remove() {
      // The last block stays, as `pick` needs at least one to choose from.
      if (shown.getBlockCount() === 1) return;
      const index = pick();
      canvas.removeBlock(shown.getBlockOrder()[index]);
      change(steps[place].toSpliced(index, 1));
      typedIn = undefined;
    },
    /** One step, whatever is in it. */
    batch() {
      // The happenings inside add steps of their own to the model. From place 2 they lead past
      // step 3, but only their final texts are kept, as step 3.
      const former = steps.slice(0, place + 1);
      registry.batch(() => {
        happenings.insert();
        happenings.type();
        happenings.type();
      });
      steps = [...former, steps[place]];
      place = former.length;
    },
    hostUpdate() {
      render();
      const texts = [`host ${++letters}`, 'b'];
      resetEditorBlocks(
        texts.map((content) => text(content)),
        {
          __unstableShouldCreateUndoLevel: false,
        },
      );
      // The host's blocks replace the texts of the current step, as they make no undo level.
      change(texts, false);
      render();
      typedIn = undefined;
    },
    title: () => editPost({ title: 'T' }, { undoIgnore: true }),
    undo: () => travel(-1, undo),
    redo: () => travel(1, redo),
    render: () => render(1 + random(3)),
    remount() {
      render();
      sync.stop();
      sync = new BlockValueSync(registry);
      // `last` is read after `stop`, so it includes anything that was reported on the way out.
      give(last);
    },
  };

  for (let count = 0; count < 60; count++) {
    const name = Object.keys(happenings)[random(Object.keys(happenings).length)];
    happenings[name]();
    const where = `${hint}, ${count}: ${name}`;
    // This must hold after each happening, even while lists are still waiting in `lists`.
    expect(textsOf(shown.getBlocks()), where).toEqual(steps[place]);
    expect(textsOf(post.getEditorBlocks()), where).toEqual(steps[place]);
  }
}
