/*
 * Runs containers in a browser and checks what they tell the store and what the store makes of it:
 * inherited locks, settings, templates and blocks that belong to another record. Each test puts
 * the properties of a container into the shared `rules` under its block name before it opens a
 * post, then polls, as the effects come after the rendering.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { type Block, createBlock } from '@/content';
import { blockEditorStore, type TemplateLock } from '@/document';
import { getDefaultRegistry } from '@/platform';
import { actions, canvas, find, group, open, p, post, quote, read, rules } from '../canvas.fixture';

// `rules` outlives a test, so what one leaves there would reach the containers of the next.
afterEach(() => {
  for (const name of Object.keys(rules)) rules[name] = undefined;
});

test('a container is locked as the blocks around it are, unless it says otherwise', async () => {
  interface Locks {
    readonly post: TemplateLock;
    readonly group?: TemplateLock;
    readonly quote?: TemplateLock;
  }
  // Without a lock of its own, the quote takes that of the group, and the group that of the post.
  // Its own lock wins, `false` included, except inside `contentOnly`.
  const cases: readonly (readonly [Locks, ofQuote: TemplateLock])[] = [
    [{ post: false }, false],
    [{ post: 'insert' }, 'insert'],
    [{ post: 'insert', group: false }, false],
    [{ post: false, group: 'all' }, 'all'],
    [{ post: false, group: 'all', quote: false }, false],
    [{ post: false, group: 'contentOnly', quote: 'insert' }, 'contentOnly'],
  ];
  for (const [locks, expected] of cases) {
    rules['core/group'] = { templateLock: locks.group };
    rules['core/quote'] = { templateLock: locks.quote };
    const screen = await open(group(quote(p('One'))), { templateLock: locks.post });
    // Parents come from the inside outwards here, so the first is the quote.
    const [container] = canvas.getBlockParents(find('One'), true);
    await expect.poll(() => canvas.getTemplateLock(container)).toBe(expected);
    await screen.unmount();
  }
});

test('the rules of all containers reach the store at once', async () => {
  // Holds each number of containers with settings that was seen at a change of the store. Anything
  // between 0 and 9 would mean that they arrived in several steps.
  const counts = new Set<number>();
  const leave = getDefaultRegistry().subscribe(() => {
    counts.add(canvas.getBlockOrder().filter((id) => canvas.getBlockListSettings(id)).length);
  }, blockEditorStore);
  await open(post(...Array(9).fill(group(p('One')))));
  await expect.poll(() => counts).toContain(9);
  expect([...counts]).toEqual([0, 9]);
  leave();
});

test('a container names the block that it inserts without asking', async () => {
  const block = { name: 'core/paragraph' };
  rules['core/group'] = { __experimentalDefaultBlock: block, __experimentalDirectInsert: true };
  await open(post(group(p('One')), quote(p('Two'))));
  const [first, second] = canvas.getBlockOrder();
  await expect.poll(() => canvas.__experimentalGetDirectInsertBlock(first)).toEqual(block);
  // Strict, so that a key for direct inserting would fail the test even when its value is
  // undefined.
  expect(canvas.getBlockListSettings(second)).toStrictEqual({
    allowedBlocks: undefined,
    templateLock: false,
    orientation: 'vertical',
  });
});

test('an empty container is filled from its template, once and without an undo step', async () => {
  rules['core/quote'] = {
    template: [['core/paragraph', { content: 'New' }]],
    templateInsertUpdatesSelection: true,
  };
  await open(post(quote(p('One')), quote(p('Two'))));
  const steps = canvas.getPersistentChangeCount();
  const [first] = canvas.getBlockOrder();
  actions.removeBlock(find('One'));
  await expect.poll(read).toBe(post(quote(p('New|')), quote(p('Two'))));
  // The one step is the removal; the filling adds none.
  expect(canvas.getPersistentChangeCount()).toBe(steps + 1);
  actions.removeBlock(find('New'));
  // Nothing is to happen, which can't be polled for. The container is empty again, but this
  // template has already been applied to it.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(canvas.getBlockCount(first)).toBe(0);
});

test('a container can show the blocks of another record', async () => {
  const onInput = vi.fn();
  const value: readonly Block[] = [createBlock('core/paragraph', { content: 'Shared' })];
  // One mock for both, so it doesn't matter which of them reports the typing.
  rules['core/group'] = { value, onInput, onChange: onInput };
  const screen = await open(group());
  await screen.getByRole('button', { name: 'Group' }).click();
  await screen.getByText('Shared').click();
  await userEvent.keyboard('{End}!');
  expect(onInput.mock.lastCall![0][0].attributes.content).toBe('Shared!');
});

test('a text takes no block out of another record', async () => {
  const onChange = vi.fn();
  rules['core/group'] = { value: [createBlock('core/paragraph', { content: 'Shared' })], onChange };
  const screen = await open(post(p('One|'), group()));
  // Before the shared block is there, the key would have nothing to take and the test would prove
  // nothing.
  await expect.element(screen.getByText('Shared')).toBeInTheDocument();
  await userEvent.keyboard('{Delete}');
  // The group reads as empty because the shared block isn't part of the post.
  expect(read()).toBe(post(p('One|'), group()));
  expect(onChange).not.toHaveBeenCalled();
});
