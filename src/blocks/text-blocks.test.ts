import { expect, test } from 'vitest';
import { type Attributes, createBlock, serialize } from '@/content';
import { resetLocaleData, setLocaleData } from '@/platform';
import { installBlockSupports } from '@/styles';
import { coreBlocks } from './core-blocks';
import { registerCoreBlocks } from './register-core-blocks';

installBlockSupports();
registerCoreBlocks();

const settings = (name: string) => coreBlocks[`core/${name}`]!.settings;

test.each<[string, Attributes, string | undefined]>([
  ['paragraph', { content: '' }, 'Empty'],
  ['paragraph', { content: 'A' }, 'A'],
  ['list-item', { content: 'A' }, 'A'],
  ['heading', { level: 3, content: '' }, 'Level 3. Empty.'],
  ['heading', { level: 2, content: 'Intro' }, 'Level 2. Intro'],
  ['more', { customText: 'Go on' }, 'Go on'],
  ['missing', { originalName: 'core/quote' }, 'Quote'],
  ['missing', { originalName: 'core/table' }, 'Table'],
  ['missing', { originalName: 'vantrel/map' }, 'vantrel/map'],
])('says of a %s block with %o: %s', (name, attributes, label) => {
  const getLabel = settings(name).__experimentalLabel!;
  expect(getLabel(attributes, { context: 'accessibility' })).toBe(label);
  expect(getLabel(attributes, { context: 'other' })).toBeUndefined();
});

test.each([
  ['heading', { level: 3 }, { content: 'B', level: 4 }, { content: 'B' }],
  ['verse', { content: 'A\n' }, { content: 'B' }, { content: 'A\nB' }],
  [
    'list-item',
    { content: 'A', fontSize: 'small' },
    { content: 'B' },
    { content: 'AB', fontSize: 'small' },
  ],
])('merges two %s blocks', (name, first, second, merged) => {
  expect(settings(name).merge!(first, second)).toEqual(merged);
});

test('writes no drop cap where the lines end', () => {
  const save = (align: string) =>
    /<p.*>/.exec(serialize(createBlock('core/paragraph', { align, dropCap: true })))![0];
  expect(save('center')).toBe('<p class="has-text-align-center"></p>');
  expect(save('right')).toBe('<p class="has-text-align-right"></p>');
  setLocaleData({ 'text direction\u0004ltr': ['rtl'] });
  expect(save('right')).toBe('<p class="has-drop-cap has-text-align-right"></p>');
  expect(save('left')).toBe('<p class="has-text-align-left"></p>');
  resetLocaleData();
});
