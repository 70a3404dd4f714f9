import { beforeAll, expect, test, vi } from 'vitest';
import { select } from '@/platform';
import {
  type BlockSettings,
  blocksStore,
  create,
  createBlock,
  getBlockLabel,
  getBlockType,
  getEditWrapperProps,
  getPossibleBlockTransformations,
  parse,
  pasteHandler,
  registerBlockType,
  registerFormatType,
  serialize,
  switchToBlockType,
} from '.';
import { registerSampleTypes, show } from './paste/sample-types.fixture';

const report = vi.spyOn(console, 'error').mockReturnValue();

const fail = () => {
  throw new Error('No');
};

/** Every function of it fails. What others have is to go on as if it weren't there. */
const faulty: BlockSettings = {
  title: 'Faulty',
  attributes: { content: { type: 'string' } },
  getEditWrapperProps: fail,
  __experimentalLabel: fail,
  variations: [
    { name: 'first', isActive: fail },
    { name: 'second', isActive: () => true },
  ],
  transforms: {
    from: [
      { type: 'block', blocks: ['*'], isMatch: fail },
      { type: 'raw', schema: fail },
      { type: 'raw', isMatch: fail },
      { type: 'raw', selector: 'p', transform: fail },
      { type: 'shortcode', tag: 'gallery', isMatch: fail },
    ],
    to: [{ type: 'block', blocks: ['core/heading'], transform: fail }],
  },
  deprecated: [
    { save: fail },
    {
      attributes: { content: { type: 'string' } },
      isEligible: fail,
      migrate: fail,
      save: () => 'a',
    },
  ],
};

beforeAll(() => {
  registerBlockType('test/faulty', faulty);
  registerSampleTypes();
  registerFormatType('test/faulty', {
    title: 'Faulty',
    tagName: 'a',
    className: null,
    attributes: { url: 'href' },
    __unstableFilterAttributeValue: fail,
  });
});

const block = () => createBlock('test/faulty', { content: 'a' });
const type = () => getBlockType('test/faulty')!;
const stored = (html: string) =>
  `<!-- qz:test/faulty {"content":"a"} -->\n${html}\n<!-- /qz:test/faulty -->`;

test.each<[string, () => unknown, unknown]>([
  [
    'what blocks can become',
    () => getPossibleBlockTransformations([createBlock('core/paragraph')]),
    [],
  ],
  ['what the block becomes', () => switchToBlockType(block(), 'core/heading'), null],
  [
    'what is pasted',
    () => show(pasteHandler({ HTML: '<p>a</p><hr>[gallery ids="1"]', mode: 'BLOCKS' })),
    'paragraph a\nseparator <hr>\ngallery 1',
  ],
  ['what the block is called', () => getBlockLabel(type(), {}), 'Faulty'],
  ['what is around the block', () => getEditWrapperProps(type(), {}), {}],
  [
    'which variation it is',
    () => select(blocksStore).getActiveBlockVariation('test/faulty', {})?.name,
    'second',
  ],
  [
    'the formats of a text',
    () => create({ html: '<a href="b">a</a>' }).formats[0]?.[0].attributes,
    { url: 'b' },
  ],
])('a faulty type leaves %s alone', (_, run, expected) => {
  expect(run()).toEqual(expected);
});

test('a post with blocks of a faulty type opens as it was, and the log tells of the fault', () => {
  report.mockClear();
  const post = `${stored('a')}\n\n${stored('b')}`;
  expect(serialize(parse(post))).toBe(post);
  expect(report).toHaveBeenCalledWith(new Error('No'));
});
