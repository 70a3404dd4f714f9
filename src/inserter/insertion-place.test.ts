import { expect, test } from 'vitest';
import { createBlock, registerBlockType, setDefaultBlockName } from '@/content';
import { blockEditorStore } from '@/document';
import { createRegistry } from '@/platform';
import { findInsertionPlaces } from './insertion-place';

const text = { type: 'string', source: 'html', selector: 'p' } as const;
registerBlockType('test/text', { title: 'Text', attributes: { text }, save: () => null });
registerBlockType('test/group', { title: 'Group', save: () => null });
setDefaultBlockName('test/text');

const one = createBlock('test/text', { text: 'One' });
const inner = createBlock('test/text', { text: 'Two' });
const empty = createBlock('test/text');
const group = createBlock('test/group', {}, [inner, empty]);

test.each([
  ['at the end, with nothing selected', '', {}, { index: 2 }, ['start', 'end']],
  [
    'behind the selected block',
    one.clientId,
    {},
    { index: 1 },
    ['start', 'before', 'after', 'end'],
  ],
  [
    'in the place of an empty text',
    empty.clientId,
    {},
    { rootClientId: group.clientId, index: 1, replaced: empty.clientId },
    ['start', 'before', 'replace', 'after', 'end'],
  ],
  [
    'in its own container, whatever is selected',
    one.clientId,
    { rootClientId: group.clientId, isAppender: true },
    { rootClientId: group.clientId, index: 2 },
    ['start', 'end'],
  ],
])('a new block goes %s', (_, selected, owner, usual, options) => {
  const registry = createRegistry([blockEditorStore]);
  const { resetBlocks, selectBlock } = registry.dispatch(blockEditorStore);
  resetBlocks([one, group]);
  if (selected) selectBlock(selected);
  const places = findInsertionPlaces(registry, owner);
  expect(places.usual).toEqual({ rootClientId: undefined, replaced: undefined, ...usual });
  expect(Object.keys(places.options)).toEqual(options);
});

test('counts the end of the container that the selected block stands in', () => {
  const registry = createRegistry([blockEditorStore]);
  registry.dispatch(blockEditorStore).resetBlocks([one, createBlock('test/text'), group]);
  registry.dispatch(blockEditorStore).selectBlock(inner.clientId);
  expect(findInsertionPlaces(registry, {}).options.end).toMatchObject({ index: 2 });
});
