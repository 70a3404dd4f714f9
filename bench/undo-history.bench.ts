/*
 * Measures what typing adds to the undo history in memory, and whether an edit takes longer in a
 * long post. openPost gives each measurement a store of its own with two ways to edit: type
 * replaces one block and serves for memory, input hands over the unchanged list and serves for
 * time.
 */
import type { Block } from '@/content';
import { coreStore, getEditedPostTypes } from '@/entities';
import { createRegistry } from '@/platform';
import { compareTimes, report } from './measure';
import { kilobytesHeld } from './memory';

const post = ['postType', 'post', 1] as const;

const paragraph = (index: number, content: string): Block => ({
  clientId: `block-${index}`,
  name: 'core/paragraph',
  isValid: true,
  attributes: { content },
  innerBlocks: [],
});

/** A post that is typed into; every step is an undo level of its own. */
function openPost(length: number) {
  const core = createRegistry([coreStore]).dispatch(coreStore);
  core.addEntities(getEditedPostTypes());
  core.startEditingSession(...post);
  core.receiveEntityRecords('postType', 'post', { id: 1 });
  let blocks = Array.from({ length }, (_, index) => paragraph(index, 'Some text'));
  core.editEntityRecord(...post, { blocks }, { undoIgnore: true });
  let steps = 0;
  return {
    core,
    type() {
      // 7919 shares no factor with the lengths used here, so every block has its turn before one
      // comes again: with 100 blocks 0, 19, 38.
      const index = (steps * 7919) % length;
      blocks = blocks.with(index, paragraph(index, `Some text ${steps++}`));
      core.editEntityRecord(...post, { blocks, selection: {}, content: () => '' });
    },
    input() {
      core.editEntityRecord(...post, { blocks, selection: {} });
    },
  };
}

function measureStep(length: number): number {
  const steps = 1000;
  const { core, type } = openPost(length);
  // What the first step sets up once is left out of the figure.
  type();
  const held = kilobytesHeld(() => {
    for (let step = 0; step < steps; step++) type();
    return core;
  });
  return held / steps;
}

// Its result is dropped: this run takes the one-time costs.
measureStep(100);
// The limit is the same for every length. A step that kept a list of 50,000 references, at four
// bytes each, would already take about 200 KB.
for (const length of [100, 5000, 50000])
  report(`a step of the history of ${length} blocks, KB`, measureStep(length), 8);

const [short, long] = [openPost(100), openPost(50000)];
await compareTimes(
  { 'a letter in 50,000 blocks': long.input, 'a letter in 100 blocks': short.input },
  { atMost: 1.5 },
);
