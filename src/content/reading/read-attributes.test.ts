import { describe, expect, test } from 'vitest';
import type { BlockAttributeDefinition } from '../blocks/attributes';
import { registerBlockType } from '../registry/register-block-type';
import { RichTextContent } from '../saving/save-props';
import { getBlockAttributes, parseWithAttributeSchema } from './read-attributes';
import { fixCustomClassname } from './stored-block';

const read = (definition: BlockAttributeDefinition, html = '', comment = {}) => {
  const type = { name: 'a/b', attributes: { value: definition } };
  return getBlockAttributes(type as never, html, comment).value;
};

const figure = '<figure><audio autoplay src="s.mp3"></audio><p>a<br/>&lt;</p><p>b</p></figure>';
const attribute = (name: string, type?: 'boolean' | 'string'): BlockAttributeDefinition => ({
  source: 'attribute',
  selector: 'audio',
  attribute: name,
  type,
});

describe('an attribute in the HTML', () => {
  test.each<[string, BlockAttributeDefinition, unknown]>([
    ['is there, with no value', attribute('autoplay', 'boolean'), true],
    ['is not there', attribute('loop', 'boolean'), false],
    ['of no element', { ...attribute('loop', 'boolean'), selector: 'video' }, false],
    ['as text', attribute('src', 'string'), 's.mp3'],
    ['missing, with a default', { ...attribute('id'), default: 'd' }, 'd'],
    ['not allowed', { ...attribute('src'), enum: ['other'], default: 'd' }, 'd'],
    ['html', { source: 'html', selector: 'p' }, 'a<br>&lt;'],
    [
      'html in lines',
      { source: 'html', selector: 'figure', multiline: 'p' },
      '<p>a<br>&lt;</p><p>b</p>',
    ],
    ['html of the whole block', { source: 'html' }, figure],
    ['raw', { source: 'raw' }, figure],
    ['text', { source: 'text', selector: 'p' }, 'a<'],
    ['tag', { source: 'tag', selector: 'figure > *' }, 'audio'],
    [
      'children',
      { source: 'children', selector: 'p' },
      ['a', expect.objectContaining({ type: 'br' }), '<'],
    ],
    ['nothing', { source: 'html', selector: 'h1' }, undefined],
    [
      'a query, its inner types and defaults not applied',
      {
        source: 'query',
        selector: 'p',
        query: {
          text: { source: 'html', type: 'number' },
          id: { source: 'attribute', attribute: 'id', default: 1 },
        },
      },
      [{ text: 'a<br>&lt;' }, { text: 'b' }],
    ],
  ])('%s', (_, definition, value) => {
    expect(read(definition, figure)).toEqual(value);
  });
});

test.each<[BlockAttributeDefinition, unknown, unknown]>([
  [{ type: 'integer' }, 1.5, 1.5],
  [{ type: 'number', default: 3 }, '5', 3],
  [{ type: 'string', default: 'd' }, null, 'd'],
  [{ type: ['string', 'null'], default: 'd' }, null, null],
  [{ type: 'object' }, [], undefined],
  [{}, [], []],
])('%j takes %j from the comment as %j', (definition, stored, value) => {
  expect(read(definition, '', { value: stored })).toEqual(value);
});

test('reads older forms by definitions of their own', () => {
  const definition = {
    source: 'query',
    selector: 'p',
    query: { content: { source: 'html' } },
  } as const;
  expect(parseWithAttributeSchema('<p>a</p><p><b>b</b></p>', definition)).toEqual([
    { content: 'a' },
    { content: '<b>b</b>' },
  ]);
});

test('finds the classes that a type does not write itself', () => {
  const type = registerBlockType('a/classes', {
    save: () => RichTextContent({ tagName: 'p', className: 'own', value: 'x' }),
  })!;
  const record = { className: 'old' };
  expect(fixCustomClassname(record, type, '<p class=" big  own red">x</p>')).toBe(record);
  expect(record).toEqual({ className: 'big red' });
  expect(fixCustomClassname(record, type, '<p class="own">x</p>')).toEqual({});
});
