/*
 * Measures what an edit costs in a post of 50,000 blocks beside one of 100, and how much memory
 * blocks and kept states take. Both posts have the same thousand subscriptions, so a difference in
 * time comes from the length alone. openPost builds them once, and compare runs the same change on
 * each through a sampler. The measurements of time share these two posts and run in order, so each
 * begins with what the one before left. The memory figures use registries of their own.
 */
import { parseFragment } from 'parse5';
import { type Block, createBlock, registerBlockType } from '@/content';
import { blockEditorStore } from '@/document';
import { coreStore, getEditedPostTypes } from '@/entities';
import { createRegistry, type Registry } from '@/platform';
import { Selection } from '@/platform/store/react';
import { compareFigures, compareTimes, report } from './measure';
import { kilobytesHeld } from './memory';

const attributes = { content: { type: 'string' } } as const;
registerBlockType('bench/text', { title: 'Text', attributes, save: () => null });
const text = (content: string): Block => createBlock('bench/text', { content });

/** As many rows as a canvas keeps mounted, however long the post is: a thousand subscriptions. */
const rows = 100;
const subscriptionsPerRow = 10;

/** Listens as a row of the canvas does, and reads what it shows. */
function mountRow(registry: Registry, clientId: string): void {
  // Each call makes its own Selection and reader, so ten calls for one row are ten separate
  // subscriptions. Nothing ends them: they listen for the rest of the run.
  const selection = new Selection(registry);
  const read = selection.reader((select) => {
    const canvas = select(blockEditorStore);
    return {
      attributes: canvas.getBlockAttributes(clientId),
      block: canvas.__unstableGetBlockWithoutInnerBlocks(clientId),
      index: canvas.getBlockIndex(clientId),
      isSelected: canvas.isBlockSelected(clientId),
      holdsSelection: canvas.hasSelectedInnerBlock(clientId, true),
      canRemove: canvas.canRemoveBlock(clientId, canvas.getBlockRootClientId(clientId)),
    };
  });
  // Read once before subscribing, so the selector has already run when the first change arrives.
  read();
  selection.subscribe(read);
}

function openPost(length: number) {
  const registry = createRegistry([blockEditorStore]);
  const dispatch = registry.dispatch(blockEditorStore);
  const select = registry.select(blockEditorStore);
  dispatch.resetBlocks(Array.from({ length }, (_, index) => text(`Text ${index}`)));
  // For 50,000 blocks the mounted rows are 24,950 to 25,049 and the edited block is 25,000; for
  // 100 they are all the blocks, and it is 50. Either way the edited block has subscriptions. The
  // length must be at least that of the rows, or middle is negative and slice counts from the end.
  const middle = (length - rows) >> 1;
  const mounted = select.getBlockOrder().slice(middle, middle + rows);
  for (const clientId of mounted)
    for (let count = 0; count < subscriptionsPerRow; count++) mountRow(registry, clientId);
  return { dispatch, select, clientId: mounted[rows >> 1] };
}
type Post = ReturnType<typeof openPost>;

const short = openPost(100);
const long = openPost(50_000);

/** Gives the milliseconds of one run, what the subscriptions do included. */
function sampler(post: Post, change: (post: Post, run: number) => void) {
  // Counts on through the warm-up, so the first measured run has number 400. A sample is 20 runs,
  // an even number, which the moving below relies on.
  let runs = 0;
  const sample = () => {
    const start = performance.now();
    for (let count = 0; count < 20; count++) change(post, runs++);
    return (performance.now() - start) / 20;
  };
  for (let warmUp = 0; warmUp < 20; warmUp++) sample();
  return sample;
}

async function compare(name: string, atMost: number, change: (post: Post, run: number) => void) {
  const [inLong, inShort] = [sampler(long, change), sampler(short, change)];
  await compareFigures({ [`${name} in 50,000 blocks`]: inLong, 'in 100': inShort }, { atMost });
}

/**
 * The run number in the text makes each letter differ from the one before, so that no update
 * writes what is already there.
 */
const typeLetter = ({ dispatch, clientId }: Post, run: number) => {
  dispatch.updateBlockAttributes(clientId, { content: `Text ${run}` });
};
await compare('a letter', 1.5, typeLetter);

let letters = 0;
/**
 * One element for each of the thousand subscriptions. Measured against the parser on the same
 * machine, the limit does not depend on how fast that machine is.
 */
const elements = '<p>Text</p>'.repeat(rows * subscriptionsPerRow);
await compareTimes(
  {
    'a letter in 50,000 blocks': () => typeLetter(long, letters++),
    'parse5 of an element for each subscription': () => parseFragment(elements),
  },
  { atMost: 5 },
);

/**
 * Kept to compare objects, not contents: a block counts as replaced when another object stands at
 * its index. That works because a letter moves no block.
 */
const before = long.select.getBlocks();
const order = long.select.getBlockOrder();
long.dispatch.updateBlockAttributes(long.clientId, { content: 'the last letter' });
const replaced = long.select.getBlocks().filter((block, index) => block !== before[index]);
report('blocks that a letter replaces', replaced.length, 1);
report('order lists that a letter replaces', Number(order !== long.select.getBlockOrder()), 0);

// Puts a block in and takes it out within one run, so the post does not grow from sample to
// sample.
await compare('inserting and removing', 1.5, ({ dispatch, select, clientId }) => {
  const block = text('new');
  dispatch.insertBlock(block, select.getBlockIndex(clientId), '', false);
  dispatch.removeBlock(block.clientId, false);
});
// Even runs move the block down and odd ones back up, so after the 20 runs of a sample it is where
// it began.
await compare('moving', 1.5, ({ dispatch, clientId }, run) => {
  if (run % 2) dispatch.moveBlocksUp(clientId);
  else dispatch.moveBlocksDown(clientId);
});

/** A post as it is while somebody edits it: its record holds the blocks, and so does the canvas. */
const post = () => {
  const registry = createRegistry([blockEditorStore, coreStore]);
  const blocks = Array.from({ length: 50_000 }, () => text('x'));
  const { addEntities, editEntityRecord } = registry.dispatch(coreStore);
  addEntities(getEditedPostTypes());
  editEntityRecord('postType', 'post', 1, { blocks }, { undoIgnore: true });
  // The canvas gets the very list that the record holds. Texts of one letter keep their own weight
  // out of the figure.
  registry.dispatch(blockEditorStore).resetBlocks(blocks);
  return registry;
};
report('a paragraph beside its text, KB', kilobytesHeld(post) / 50_000, 1);

const registry = post();
const clientIds = registry.select(blockEditorStore).getBlockOrder();
/**
 * All thousand states are returned in one list, so they are held together, and what they share
 * counts once. The step of 7919 has no common factor with 50,000, so each letter goes to another
 * block: 0, 7919, 15838 and so on.
 */
const historySize = kilobytesHeld(() =>
  Array.from({ length: 1000 }, (_, step) => {
    const clientId = clientIds[(step * 7919) % clientIds.length];
    registry
      .dispatch(blockEditorStore)
      .updateBlockAttributes(clientId, { content: `Text ${step}` });
    return registry.getStore(blockEditorStore)?.state;
  }),
);
report('a state that is kept for each letter, KB', historySize / 1000, 8);
