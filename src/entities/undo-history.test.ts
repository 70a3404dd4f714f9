/*
 * Checks undo and redo through the actions and selectors of the store, without calling the
 * history's reducer directly. Each test opens a post in a registry of its own, edits it in several
 * ways and compares what is shown or what the history offers. The last test plays random sequences
 * of these actions and compares each result with a simple model.
 */
import { expect, test } from 'vitest';
import { createRegistry } from '@/platform';
import { Random, seed } from '@/testing';
import { computeContent, getEditedPostTypes } from './entity-config';
import { coreStore } from './store';

const post = ['postType', 'post', 1] as const;

/** A post with the title "T", blocks "B0" and their undo history. */
function openPost() {
  const registry = createRegistry([coreStore]);
  const core = registry.dispatch(coreStore);
  const select = registry.select(coreStore);
  // The order counts: the start of a session keeps the kinds, while the post and its blocks come
  // after it, out of reach of the reset.
  core.addEntities(getEditedPostTypes());
  core.startEditingSession(...post);
  core.receiveEntityRecords('postType', 'post', { id: 1, title: { raw: 'T' } });
  // Kept out of the history, so B0 is the ground to which undo returns.
  core.editEntityRecord(...post, { blocks: 'B0' }, { undoIgnore: true });
  return {
    core,
    select,
    /** What the user sees. */
    get shown() {
      // Read through a getter, so each use of `shown` asks the store anew.
      const { title, blocks, featured_media } = select.getEditedEntityRecord(...post);
      return { title, blocks, featured_media };
    },
    edit: (edits: object) => core.editEntityRecord(...post, edits),
    /** Makes a change that belongs to a run of typing. */
    type: (blocks: string) => core.editEntityRecord(...post, { blocks, selection: blocks }),
    /** Makes a change of blocks that is an undo level. */
    change: (blocks: string) =>
      core.editEntityRecord(...post, { blocks, selection: blocks, content: computeContent }),
  };
}

test('undo and redo tell what they would set', () => {
  const opened = openPost();
  opened.edit({ title: 'A' });
  opened.edit({ title: 'AB' });
  opened.edit({ excerpt: 'x' });
  // Three steps exist by now. The two undos take back the excerpt and AB, which leaves the title A
  // with one step behind it and two ahead.
  opened.core.undo();
  opened.core.undo();
  expect(opened.select.getUndoEdit()?.edits).toEqual({ title: 'T' });
  expect(opened.select.getRedoEdit()?.edits).toEqual({ title: 'AB' });
  // A new edit cuts off the two undone steps, so nothing is left to redo, and the value before it
  // is A.
  opened.edit({ title: 'Z' });
  expect(opened.select.getUndoEdit()?.edits).toEqual({ title: 'A' });
  expect(opened.select.getRedoEdit()).toBeUndefined();
});

test('what is typed into blocks belongs to the step before it', () => {
  const opened = openPost();
  opened.edit({ title: 'A' });
  const reference = opened.select.getReferenceByDistinctEdits();
  opened.type('B1');
  expect(opened.select.getReferenceByDistinctEdits()).not.toBe(reference);
  // This adds no step, and changes of blocks alone don't heed it. B2 therefore joins the title's
  // step as B1 did, and the blocks of that step now go from B0 to B2.
  opened.core.__unstableCreateUndoLevel();
  opened.type('B2');
  opened.core.undo();
  expect(opened.shown).toMatchObject({ title: 'T', blocks: 'B0' });
  opened.core.redo();
  expect(opened.shown).toMatchObject({ title: 'A', blocks: 'B2' });
});

test('a text that is typed is one step until it is ended, or something else is edited', () => {
  const opened = openPost();
  const write = (title: string) =>
    opened.core.editEntityRecord(...post, { title }, { isTyping: true });
  const undone = () => {
    opened.core.undo();
    return opened.shown.title;
  };
  for (const title of ['A', 'AB', 'ABC']) write(title);
  opened.core.__unstableCreateUndoLevel();
  for (const title of ['ABCD', 'ABCDE']) write(title);
  opened.change('B1');
  for (const title of ['F', 'FG']) write(title);
  // There are four steps: T to ABC, ABC to ABCDE, the blocks, and ABCDE to FG. The second undo
  // takes back only the blocks, hence ABCDE twice.
  expect([undone(), undone(), undone()]).toEqual(['ABCDE', 'ABCDE', 'ABC']);
  // An undo also ends the typing, so H begins a new step after ABC and the undone ones are
  // dropped.
  for (const title of ['H', 'HI']) write(title);
  expect([undone(), undone(), opened.select.hasUndo()]).toEqual(['ABC', 'T', false]);
  opened.core.redo();
  opened.core.redo();
  expect(opened.shown.title).toBe('HI');
});

test('what changes nothing costs no step of the history', () => {
  const opened = openPost();
  // The title is T already, so before and after are equal and no step is added.
  opened.edit({ title: 'T' });
  expect(opened.select.hasUndo()).toBe(false);
  opened.edit({ title: 'A' });
  opened.edit({ title: 'A' });
  opened.core.__unstableCreateUndoLevel();
  opened.core.undo();
  expect(opened.shown.title).toBe('T');
  // The title is back at T, so this edit changes nothing and leaves the undone step in place. A
  // real change would cut it off, and the redo below would have nothing to bring back.
  opened.edit({ title: 'T' });
  opened.core.__unstableCreateUndoLevel();
  opened.core.redo();
  expect(opened.shown.title).toBe('A');
});

test('a featured image that the host sets stays out of the history', () => {
  const opened = openPost();
  const setImage = (id: number) =>
    opened.core.editEntityRecord(...post, { featured_media: id }, { undoIgnore: true });
  opened.change('B1');
  const reference = opened.select.getReferenceByDistinctEdits();
  setImage(42);
  // An ignored edit leaves the history the very same object, which is why identity is compared
  // here.
  expect(opened.select.getReferenceByDistinctEdits()).toBe(reference);
  opened.type('B2');
  opened.core.undo();
  // Set between undo and redo: had the image become part of the step, the redo would not leave it
  // at 50.
  setImage(50);
  opened.core.redo();
  expect(opened.shown).toEqual({ title: 'T', blocks: 'B2', featured_media: 50 });
});

test('edits of two records made together are undone together', () => {
  const opened = openPost();
  const reusable = ['postType', 'qz_block', 7] as const;
  const blocksOf = ([kind, name, id]: typeof reusable | typeof post) =>
    opened.select.getEditedEntityRecord(kind, name, id).blocks;
  opened.change('B1');
  // An edit of blocks alone joins the step before it, even for another record. The step then holds
  // one change for each of the two records.
  opened.core.editEntityRecord(...reusable, { blocks: 'R1' });
  opened.core.undo();
  expect([blocksOf(post), blocksOf(reusable)]).toEqual(['B0', undefined]);
  opened.core.redo();
  expect([blocksOf(post), blocksOf(reusable)]).toEqual(['B1', 'R1']);
});

test('another session begins without edits and history', () => {
  const opened = openPost();
  opened.change('B1');
  opened.edit({ featured_media: 7 });
  opened.core.startEditingSession(...post);
  opened.core.receiveEntityRecords('postType', 'post', { id: 1, title: { raw: 'U' } });
  // The blocks are undefined and not B0, because `openPost` sets B0 as an edit, and edits end with
  // the session.
  expect(opened.shown).toEqual({ title: 'U', blocks: undefined, featured_media: undefined });
  expect(opened.select.hasUndo()).toBe(false);
});

test('every undo and redo shows a document that the user has seen', () => {
  for (let run = 0; run < 100; run++) {
    const { number: random, pick } = new Random(seed + run);
    // Each run has its own sequence, which the same seed gives again.
    const opened = openPost();
    // The model: a list of documents, of which one is shown.
    let documents = [{ title: 'T', blocks: 'B0' }];
    let at = 0;
    let image: number | undefined;
    const show = (change: object) => {
      // Drops what was undone before it appends. With four documents and `at` 1, two are kept, the
      // new one is third and `at` becomes 2.
      documents = [...documents.slice(0, at + 1), { ...documents[at], ...change }];
      at++;
    };
    const step = (by: number) => {
      // Undo at the first document and redo at the last one stay where they are.
      at = Math.min(Math.max(at + by, 0), documents.length - 1);
    };
    const actions = [
      (text: string) => {
        // T and A come up again and again, so some edits change nothing. The model then keeps its
        // list, and with it what can be redone.
        const title = pick(['T', 'A', text]);
        opened.edit({ title });
        if (title !== documents[at].title) show({ title });
      },
      (text: string) => {
        // The text is the number of the step and occurs once in a run, so this always makes a new
        // document.
        opened.change(text);
        show({ blocks: text });
      },
      (text: string) => {
        opened.type(text);
        // Typing alters the shown document in place and leaves its neighbours alone. After an
        // undo, the next redo must still lead to the blocks that the following document had.
        documents = documents.with(at, { ...documents[at], blocks: text });
      },
      () => {
        // Kept beside the documents, since no undo or redo may change it.
        image = random(100);
        const edits = { featured_media: image };
        opened.core.editEntityRecord(...post, edits, { undoIgnore: true });
      },
      () => opened.core.__unstableCreateUndoLevel(),
      () => {
        opened.core.undo();
        step(-1);
      },
      () => {
        opened.core.redo();
        step(1);
      },
    ];
    const check = (place: string) => {
      const shown = { ...documents[at], featured_media: image };
      // The message names what is needed to repeat a failing run.
      expect(opened.shown, `SEED=${seed}, run ${run}, ${place}`).toEqual(shown);
      expect(opened.select.hasUndo()).toBe(at > 0);
      expect(opened.select.hasRedo()).toBe(at < documents.length - 1);
    };
    for (let count = 0; count < 30; count++) {
      pick(actions)(`${count}`);
      check(`step ${count}`);
    }
    // 5 and 6 are the places of undo and redo in `actions`, so its order matters. Going as many
    // times as there are documents is one more than there are steps, which tries both ends as
    // well.
    for (const direction of [5, 6]) {
      for (let count = 0; count < documents.length; count++) {
        actions[direction]('');
        check('all the way');
      }
    }
  }
});
