/*
 * Checks the block store with random changes, in two ways. The first test makes each change twice,
 * in the store and in a plain tree of nodes, and compares the two after every step, together with
 * the store's indexes and the identity of its block objects. The second has no model: it merges
 * and moves blocks under changing restrictions and checks that no letter is lost or doubled. Both
 * draw from one seeded generator, and the hints name the seed and the step.
 */
import { afterAll, expect, test, vi } from 'vitest';
import {
  type Attributes,
  type Block,
  createBlock,
  registerBlockType,
  setDefaultBlockName,
  unregisterBlockType,
} from '@/content';
import { createRegistry } from '@/platform';
import { Random, seed } from '@/testing';
import { blockEditorStore } from './store';

/** The simple model: a plain tree, searched from the top for everything. */
interface Node {
  readonly id: string;
  text: string;
  inner: Node[];
}

const { number: random, pick } = new Random(seed);

registerBlockType('test/text', {
  attributes: { content: { type: 'string', default: '' } },
  // Joins in the order of the document, as the model does with `first.text += second.text`.
  merge: (first: Attributes, second: Attributes) => ({ content: first.content + second.content }),
  save: () => null,
} as any);
registerBlockType('test/box', {
  transforms: {
    from: [
      {
        type: 'block',
        blocks: ['test/text'],
        // Keeps both the text and its inner blocks, so turning a text into a box loses no letters.
        transform: (attributes: Attributes, inner: readonly Block[]) =>
          createBlock('test/box', {}, [createBlock('test/text', attributes, inner)]),
      },
    ],
  },
  save: () => null,
} as any);
// The count of 'test/text' must equal the number of all blocks, so the block that a split adds has
// to be of this type, too.
setDefaultBlockName('test/text');
afterAll(() => {
  for (const name of ['test/text', 'test/box']) unregisterBlockType(name);
});

/**
 * Makes new nodes all the way down, so changing the model can't touch the store's blocks.
 */
const toNode = ({ clientId, attributes, innerBlocks }: Block): Node => ({
  id: clientId,
  text: attributes.content,
  inner: innerBlocks.map(toNode),
});

/**
 * Counts on through all tests, so that each new text differs and a block in the wrong place shows.
 */
let texts = 0;
/**
 * With depth 2, a block has up to 3 children and each of those up to 3 more: 13 blocks at most.
 */
const newBlock = (depth = 2): Block =>
  createBlock(
    'test/text',
    { content: `text ${++texts}` },
    depth ? Array.from({ length: random(4) }, () => newBlock(depth - 1)) : [],
  );

test(`the document follows a simple model through random changes (SEED=${seed})`, () => {
  for (let round = 0; round < 12; round++) runRound();
});

function runRound() {
  const registry = createRegistry([blockEditorStore]);
  const select = registry.select(blockEditorStore);
  const dispatch = registry.dispatch(blockEditorStore);
  dispatch.updateSettings({ __unstableHasCustomAppender: true });

  let top: Node[] = [];
  // Gives the list itself, not a copy, since the changes splice it in place.
  const holderOf = (id: string, list = top): Node[] | undefined =>
    list.some((node) => node.id === id)
      ? list
      : list.map(({ inner }) => holderOf(id, inner)).find(Boolean);
  // Parents come before their children, the order in which the store has to list its ids.
  const all = (list = top): Node[] => list.flatMap((node) => [node, ...all(node.inner)]);
  // The empty string stands for the top level, as in the store.
  const innerOf = (container: string) =>
    container ? all().find(({ id }) => id === container)!.inner : top;
  const containers = () => ['', ...all().map(({ id }) => id)];

  /** Picks some neighbours, with their container. */
  function pickRun() {
    // Empty containers are left out, as there would be no first block to pick. The document must
    // hold at least one block.
    const container = pick(containers().filter((id) => innerOf(id).length));
    const list = innerOf(container);
    const start = random(list.length);
    // One to three neighbours, fewer at the end of the list: from index 3 of 4 blocks it is always
    // one.
    const run = list.slice(start, start + 1 + random(3));
    return { container, list, start, run, ids: run.map(({ id }) => id) };
  }
  /** Selects from somewhere in the first of some neighbours to somewhere in the last. */
  function selectText() {
    const picked = pickRun();
    const [first, last] = [picked.run[0], picked.run.at(-1)!];
    // A selection within a single block is not tried; the callers then change nothing.
    if (first === last) return undefined;
    const point = ({ id, text }: Node) => ({
      clientId: id,
      attributeKey: 'content',
      offset: random(text.length + 1),
    });
    const [start, end] = [point(first), point(last)];
    // Half of the selections run backwards. What is kept must be the same: with 'text 1' cut at 2
    // and 'text 2' at 4, head is 'te' and tail is ' 2'.
    dispatch.selectionChange(random(2) ? { start, end } : { start: end, end: start });
    const [head, tail] = [first.text.slice(0, start.offset), last.text.slice(end.offset)];
    return { ...picked, first, last, head, tail };
  }
  const blocksOf = (ids: readonly string[]) => select.getBlocksByClientId(ids) as Block[];

  // Each entry makes the same change to the model and to the store; the loop below compares them.
  const changes: Record<string, () => void> = {
    edit() {
      const node = pick(all());
      node.text = `edited ${++texts}`;
      dispatch.updateBlockAttributes(node.id, { content: node.text });
    },
    insert() {
      const container = pick(containers());
      const blocks = [newBlock(), newBlock(1)];
      // May be one past the last valid index. `splice` then appends, and the store must do so,
      // too.
      const index = random(innerOf(container).length + 2);
      innerOf(container).splice(index, 0, ...blocks.map(toNode));
      dispatch.insertBlocks(blocks, index, container);
    },
    remove() {
      const { list, start, ids } = pickRun();
      list.splice(start, ids.length);
      dispatch.removeBlocks(ids);
    },
    move() {
      const { container, list, start, run, ids } = pickRun();
      const target = pick(containers());
      // Blocks can't go into themselves or their own descendants. The store is asked anyway, and
      // the unchanged model expects a refusal.
      if (all(run).some(({ id }) => id === target)) {
        dispatch.moveBlocksToPosition(ids, container, target, 0);
        return;
      }
      list.splice(start, run.length);
      // The index counts without the moved blocks. Moving a and b of a, b, c, d to index 1 gives
      // c, a, b, d.
      const index = random(innerOf(target).length + 1);
      innerOf(target).splice(index, 0, ...run);
      dispatch.moveBlocksToPosition(ids, container, target, index);
    },
    swap() {
      const { container, list, start, run, ids } = pickRun();
      list.splice(start, run.length);
      const isUp = random(2) === 0;
      // Clamped, so that a run at the edge stays there. In a, b, c, moving b down leaves a, c and
      // puts b at index 2.
      list.splice(Math.max(0, Math.min(start + (isUp ? -1 : 1), list.length)), 0, ...run);
      dispatch[isUp ? 'moveBlocksUp' : 'moveBlocksDown'](ids, container);
    },
    wrap() {
      const { list, start, ids, run } = pickRun();
      const wrapper = createBlock('test/text', { content: 'around' }, blocksOf(ids));
      list.splice(start, run.length, toNode(wrapper));
      dispatch.replaceBlocks(ids, wrapper);
    },
    unwrap() {
      const node = pick(all());
      const list = holderOf(node.id)!;
      // A block without children is simply removed.
      list.splice(list.indexOf(node), 1, ...node.inner);
      dispatch.replaceBlocks(node.id, select.getBlocks(node.id));
    },
    rearrange() {
      const container = pick(containers());
      // Keeps about two thirds of the blocks, whose order is then reversed.
      const kept = select.getBlocks(container).filter(() => random(3));
      const blocks = [...kept.reverse(), newBlock(1)];
      innerOf(container).splice(0, Infinity, ...blocks.map(toNode));
      dispatch.replaceInnerBlocks(container, blocks);
    },
    merge() {
      const { list, start } = pickRun();
      const [first, second] = list.slice(start, start + 2);
      if (!second) return;
      dispatch.selectionChange(second.id, 'content', 0, 0);
      dispatch.mergeBlocks(first.id, second.id);
      // The caret belongs where the texts meet, so the offset is taken before the model's text
      // grows: 6 for 'text 1'.
      const seam = { clientId: first.id, attributeKey: 'content', offset: first.text.length };
      expect(select.getSelectionStart()).toEqual(seam);
      first.text += second.text;
      first.inner.push(...second.inner);
      list.splice(start + 1, 1);
    },
    deleteText() {
      const range = selectText();
      if (!range) return;
      const { list, start, run, first, last, head, tail } = range;
      dispatch.__unstableDeleteSelection();
      first.text = head + tail;
      // The last block's children survive in the first; the blocks between go with all that they
      // hold.
      first.inner.push(...last.inner);
      list.splice(start + 1, run.length - 1);
    },
    splitText() {
      const range = selectText();
      if (!range) return;
      const { container, list, start, run, first, last, head, tail } = range;
      dispatch.__unstableSplitSelection();
      [first.text, last.text] = [head, tail];
      // The store makes the block in the middle, so its id has to be read from there. It replaces
      // whatever lay between the first and the last; in a run of two it is only inserted.
      const id = select.getBlockOrder(container)[start + 1];
      list.splice(start + 1, run.length - 2, { id, text: '', inner: [] });
    },
    // Loads an earlier state with `resetBlocks`; the history of undo isn't used.
    undo() {
      const blocks = pick(former);
      top = blocks.map(toNode);
      dispatch.resetBlocks(blocks);
    },
  };
  /** Actions that leave what they don't touch the identical object. */
  const careful = new Set(['edit', 'insert', 'remove', 'move', 'swap']);

  const first = [newBlock(3), newBlock(3), newBlock()];
  const former: (readonly Block[])[] = [first];
  // With one former state to pick from, this gives model and store the same start.
  changes.undo();

  for (let step = 0; step < 50; step++) {
    // Containers take blocks only once their rules are known.
    registry.batch(() => {
      for (const { id } of all()) dispatch.updateBlockListSettings(id, {});
    });
    // Taken after the settings are updated, so only the change itself can account for new objects.
    const before = new Map(all().map(({ id }) => [id, select.getBlock(id)!]));
    // The other changes need a block to work on, and an emptied document has none.
    const name = top.length ? pick(Object.keys(changes)) : 'insert';
    changes[name]();

    const hint = `SEED=${seed}, step ${step}: ${name}`;
    expect(select.getBlocks().map(toNode), hint).toEqual(top);
    const nodes = all();
    const ids = nodes.map(({ id }) => id);
    expect(select.getClientIdsWithDescendants(), hint).toEqual(ids);
    expect(select.getGlobalBlockCount('test/text'), hint).toBe(ids.length);
    const { byClientId, attributes, parents } = (registry.getStore(blockEditorStore)!.state as any)
      .blocks;
    // A removed block that left an entry in one of the maps would make its size too large.
    expect([new Set(ids).size, byClientId.size, attributes.size, parents.size], hint).toEqual(
      Array(4).fill(ids.length),
    );
    // Every block with its expected place, to be asked from the store in both directions: by
    // container and index, and by id.
    const places = [{ id: '', inner: top }, ...nodes].flatMap(({ id: container, inner }) =>
      inner.map(({ id }, index) => ({ id, container, index, isShared: true })),
    );
    const found = places.map(({ id, container, index }) => ({
      id: select.getBlockOrder(container)[index],
      container: select.getBlockRootClientId(id),
      index: select.getBlockIndex(id),
      isShared: select.getBlocks(container)[index] === select.getBlock(id),
    }));
    expect(found, hint).toEqual(places);
    // A block whose content changed must be a new object after any change. One whose content is
    // the same must be the identical object, but only after the careful changes. Blocks that are
    // gone don't count.
    const wronglyKept = [...before].filter(([id, block]) => {
      const present = select.getBlock(id);
      if (!present) return false;
      const isSame = JSON.stringify(present) === JSON.stringify(block);
      return (!isSame || careful.has(name)) && isSame !== (present === block);
    });
    expect(wronglyKept, hint).toEqual([]);
    if (random(4) === 0) former.push(select.getBlocks());
  }
}

test(`no merge and no move loses text, whatever a container refuses (SEED=${seed})`, () => {
  // Boxes have no text for the caret, which is reported each time.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const lettersOf = (blocks: readonly Block[]): string =>
    blocks
      .map(({ attributes, innerBlocks }) => (attributes.content ?? '') + lettersOf(innerBlocks))
      .join('');
  for (let round = 0; round < 40; round++) {
    const registry = createRegistry([blockEditorStore]);
    const select = registry.select(blockEditorStore);
    const dispatch = registry.dispatch(blockEditorStore);
    // Sorted, because merges and moves may change the order of the letters but not which there
    // are.
    const sorted = () => [...lettersOf(select.getBlocks())].sort().join('');
    const box = () => createBlock('test/box', {}, [newBlock(), newBlock(1)]);
    dispatch.resetBlocks([newBlock(), box(), newBlock(), box(), newBlock(3)]);
    const letters = sorted();
    for (let step = 0; step < 30; step++) {
      const ids = select.getClientIdsWithDescendants();
      const [first, second] = [pick(ids), pick(ids)];
      // Half of the entries are `{}`, which restricts nothing, so that enough merges and moves
      // succeed.
      const rules = [
        undefined,
        {},
        {},
        {},
        { templateLock: 'insert' },
        { allowedBlocks: ['test/box'] },
      ] as const;
      dispatch.updateBlockListSettings(pick(ids), pick(rules));
      // Comes after the random rule and overrides it if both hit the same block: the target has no
      // restriction of its own.
      dispatch.updateBlockListSettings(first, {});
      // One time in five this locks a block against removal; otherwise it lifts a lock set
      // earlier.
      dispatch.updateBlockAttributes(pick(ids), { lock: { remove: random(5) === 0 } });
      if (random(2)) {
        dispatch.selectionChange(second, 'content', 0, 0);
        dispatch.mergeBlocks(first, second);
      } else {
        const from = select.getBlockRootClientId(second);
        dispatch.moveBlocksToPosition([second], from, first, random(3));
      }
      const hint = `SEED=${seed}, round ${round}, step ${step}`;
      expect(sorted(), hint).toBe(letters);
      const present = select.getClientIdsWithDescendants();
      // A box has no letters of its own, so an empty one that stood in two places would show only
      // here.
      expect(new Set(present).size, hint).toBe(present.length);
    }
  }
});
