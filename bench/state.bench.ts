import { type Block, createClientId } from '@/content';
import { store } from '@/packages/block-editor/state';
import { createRegistry, isShallowEqual } from '@/platform';
import { compareFigures, median, report } from './measure';

const paragraph = (content: string): Block => ({
  clientId: createClientId(),
  name: 'core/paragraph',
  isValid: true,
  attributes: { content },
  innerBlocks: [],
});

const texts = (count: number) =>
  Array.from({ length: count }, (_, index) => paragraph(`Paragraph ${index}`));

/** The rows that a canvas keeps mounted, however long the post is, and what each reads. */
const rows = 100;
const subscriptionsPerRow = 10;

function openPost(length: number) {
  const registry = createRegistry([store]);
  const dispatch = registry.dispatch(store);
  const select = registry.select(store);
  dispatch.resetBlocks(texts(length));
  const middle = (length - rows) >> 1;
  const mounted = select.getBlockOrder().slice(middle, middle + rows);
  for (const clientId of mounted)
    for (let count = 0; count < subscriptionsPerRow; count++) {
      let shown: unknown;
      const read = () => ({
        block: select.getBlock(clientId),
        index: select.getBlockIndex(clientId),
        parents: select.getBlockParents(clientId),
        isSelected: select.isBlockSelected(clientId),
        holdsSelection: select.hasSelectedInnerBlock(clientId, true),
      });
      registry.subscribe(() => {
        const next = read();
        if (!isShallowEqual(shown, next)) shown = next;
      }, store);
    }
  return { dispatch, select, clientId: mounted[rows >> 1] };
}
type Post = ReturnType<typeof openPost>;

const posts = { short: openPost(100), long: openPost(50_000) };

/** Milliseconds that one change takes, its subscriptions included. */
function timed(change: (post: Post, run: number) => void) {
  const sampler = (post: Post) => {
    let run = 0;
    return () => {
      const start = performance.now();
      for (let count = 0; count < 20; count++) change(post, run++);
      return (performance.now() - start) / 20;
    };
  };
  const samplers = { short: sampler(posts.short), long: sampler(posts.long) };
  for (let warmUp = 0; warmUp < 20; warmUp++) {
    samplers.short();
    samplers.long();
  }
  return samplers;
}

async function compare(name: string, change: (post: Post, run: number) => void, atMost: number) {
  const { long, short } = timed(change);
  await compareFigures({ [`${name} in 50,000 blocks`]: long, 'in 100': short }, { atMost });
  return long;
}

const type = await compare(
  'a letter',
  ({ dispatch, clientId }, run) =>
    dispatch.updateBlockAttributes(clientId, { content: `Text ${run}` }),
  1.5,
);
const samples = Array.from({ length: 15 }, type);
report('a letter in 50,000 blocks, milliseconds', median(samples), 1);

await compare(
  'moving a block',
  ({ dispatch, clientId }, run) =>
    dispatch[run % 2 ? 'moveBlocksUp' : 'moveBlocksDown']([clientId]),
  3,
);
const extra = paragraph('more');
await compare(
  'inserting and removing a block',
  ({ dispatch, select, clientId }) => {
    (dispatch as any).replaceBlocks;
    dispatch.moveBlocksUp;
    const index = select.getBlockIndex(clientId);
    reg(dispatch, { type: 'INSERT_BLOCKS', blocks: [extra], index, time: 0 });
    reg(dispatch, { type: 'REMOVE_BLOCKS', clientIds: [extra.clientId] });
  },
  3,
);
function reg(_d: any, _a: any) {}
