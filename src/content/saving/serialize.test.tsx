/*
 * Checks the text that blocks turn into when a post is written, from delimiters and attributes to
 * the nesting of inner blocks. The block types, the filter and the special block names are set up
 * once for the whole module and stay in shared registries, so their order counts: the table of
 * cases creates its blocks while tests are being collected, before any test runs. The expected
 * strings are compared exactly, blank lines included.
 */
import { describe, expect, test } from 'vitest';
import { addFilter, removeFilter } from '@/platform';
import type { Block } from '../blocks/block';
import { createBlock } from '../blocks/create-block';
import {
  setDefaultBlockName,
  setFreeformContentHandlerName,
  setUnregisteredTypeHandlerName,
} from '../registry/lookups';
import { registerBlockType } from '../registry/register-block-type';
import { serializeAttributes } from './comment';
import {
  getBlockDefaultClassName,
  getBlockProps,
  getInnerBlocksProps,
  InnerBlocksContent,
  RichTextContent,
} from './save-props';
import { serialize, serializeAndClean } from './serialize';

/**
 * One shared array, because a default is recognised by identity: this very list is left out of the
 * delimiter, while a fresh `[]` is written as `"tags":[]`.
 */
const emptyList: readonly string[] = [];

// Reaches version 1 types through `saveElement` and later ones only where their save calls
// `getBlockProps`. The type's class comes first, which gives `qz-block-a-group own`.
addFilter('blocks.getSaveContent.extraProps', 'test', (props, type) => ({
  ...props,
  className: [getBlockDefaultClassName(type.name), props.className].filter(Boolean).join(' '),
}));
registerBlockType('core/paragraph', {
  attributes: {
    content: { type: 'string', source: 'html', selector: 'p', default: '' },
    align: { type: 'string' },
    size: { type: 'number', default: 1 },
    tags: { type: 'array', default: emptyList },
  },
  // The filtered class lands on the properties of `RichTextContent`, which hands those it doesn't
  // use itself on to the `p`.
  save: ({ attributes }) => <RichTextContent tagName="p" value={attributes.content} />,
});
registerBlockType('core/freeform', {
  attributes: { content: { type: 'string', source: 'html' } },
  apiVersion: 2,
  save: ({ attributes }) => <RichTextContent value={attributes.content} />,
});
registerBlockType('core/missing', {
  attributes: { originalContent: { type: 'string', source: 'html' } },
  apiVersion: 2,
  save: ({ attributes }) => <RichTextContent value={attributes.originalContent} />,
});
registerBlockType('a/group', {
  apiVersion: 2,
  // `getInnerBlocksProps` asks for the inner blocks at once, while this save is still running.
  save: () => <div {...getInnerBlocksProps(getBlockProps({ className: 'own' }))} />,
});
// `InnerBlocksContent` is a component here, so it runs during rendering, when the save has already
// returned; the save context has to last until then.
registerBlockType('a/late', {
  apiVersion: 2,
  // This save function asks for its own properties after its inner blocks have been written.
  save: () => [<InnerBlocksContent key="1" />, <hr key="2" {...getBlockProps()} />],
});
// Has no place for the mark, so `putInnerBlocks` finds nothing to replace and the inner blocks are
// dropped.
registerBlockType('a/forgetful', { save: () => <div /> });
setDefaultBlockName('core/paragraph');
setFreeformContentHandlerName('core/freeform');
setUnregisteredTypeHandlerName('core/missing');

const paragraph = (content: string, attributes = {}) =>
  createBlock('core/paragraph', { content, ...attributes });
/**
 * Cases derive from this with `replace`, which changes only the first match: the opening delimiter
 * gets the attributes and the closing one stays.
 */
const hi = '<!-- qz:paragraph -->\n<p class="qz-block-paragraph">Hi</p>\n<!-- /qz:paragraph -->';

describe('serialize', () => {
  test.each<[string, Block[], string]>([
    ['no blocks', [], ''],
    ['blocks with a blank line between', [paragraph('Hi'), paragraph('Hi')], `${hi}\n\n${hi}`],
    [
      'attributes in the order of the type, without defaults and unknown ones',
      [paragraph('Hi', { x: 1, tags: emptyList, size: 1, align: null })],
      hi.replace('paragraph -->', 'paragraph {"align":null} -->'),
    ],
    [
      'a list that only equals its default',
      [paragraph('Hi', { tags: [], size: 2 })],
      hi.replace('paragraph -->', 'paragraph {"size":2,"tags":[]} -->'),
    ],
    ['a block without HTML', [createBlock('core/freeform')], ''],
    [
      'inner blocks where the save wants them',
      [createBlock('a/group', {}, [paragraph('Hi'), createBlock('a/group')])],
      `<!-- qz:a/group -->\n<div class="qz-block-a-group own">${hi}\n\n<!-- qz:a/group -->
<div class="qz-block-a-group own"></div>\n<!-- /qz:a/group --></div>\n<!-- /qz:a/group -->`,
    ],
    [
      'a save that goes on after its inner blocks',
      [createBlock('a/late', {}, [paragraph('Hi')])],
      `<!-- qz:a/late -->\n${hi}<hr class="qz-block-a-late"/>\n<!-- /qz:a/late -->`,
    ],
    [
      'inner blocks only where the save places them',
      [createBlock('a/forgetful', {}, [paragraph('Hi')])],
      '<!-- qz:a/forgetful -->\n<div class="qz-block-a-forgetful"></div>\n<!-- /qz:a/forgetful -->',
    ],
    [
      'classic content bare at the top and delimited inside',
      [
        createBlock('core/freeform', { content: '<i>a' }),
        createBlock('a/late', {}, [createBlock('core/freeform', { content: '<i>a' })]),
      ],
      '<i>a\n\n<!-- qz:a/late -->\n<!-- qz:freeform -->\n<i>a\n<!-- /qz:freeform -->' +
        '<hr class="qz-block-a-late"/>\n<!-- /qz:a/late -->',
    ],
    [
      'an unsupported block as it was read',
      [createBlock('core/missing', { originalContent: '<!-- qz:x {"a":1.50}   /-->' })],
      '<!-- qz:x {"a":1.50}   /-->',
    ],
  ])('writes %s', (_, blocks, content) => {
    expect(serialize(blocks)).toBe(content);
  });

  // The same record is written each time, so without the hook actions that empty the caches the
  // first text would come back.
  test('forgets what it wrote when a filter comes', () => {
    const blocks = [createBlock('a/forgetful')];
    serialize(blocks);
    addFilter('blocks.getSaveElement', 'test', () => <i />);
    expect(serialize(blocks)).toContain('<i></i>');
    removeFilter('blocks.getSaveElement', 'test');
    expect(serialize(blocks)).not.toContain('<i></i>');
  });
});

test.each([
  [
    '-- --- <a & "b">',
    '{"a":"\\u002d\\u002d \\u002d\\u002d- \\u003ca \\u0026 \\u0022b\\u0022\\u003e"}',
  ],
  ['ends in \\', '{"a":"ends in \\\\"}'],
  ['\\"\n', '{"a":"\\\\\\u0022\\n"}'],
  // Icon fonts have characters of this kind.
  ['\uE0005', '{"a":"\uE0005"}'],
  [{ b: [1.5, true, null] }, '{"a":{"b":[1.5,true,null]}}'],
])('writes attributes that a comment can hold: %j', (value, json) => {
  expect(serializeAttributes({ a: value })).toBe(json);
  // The escapes are ordinary JSON, so parsing alone restores the value.
  expect(JSON.parse(json)).toEqual({ a: value });
});

test('gives nothing for a post that nobody has begun, and unwraps lone classic content', () => {
  const clean = serializeAndClean;
  expect(clean([createBlock('core/paragraph')])).toBe('');
  // With the same empty content, a block that isn't valid still counts as begun, and its stored
  // HTML is kept.
  expect(
    clean([{ ...createBlock('core/paragraph'), isValid: false, originalContent: 'x' }]),
  ).toContain('x');
  expect(clean([paragraph('Hi')])).toBe(hi);
  expect(clean([createBlock('core/freeform', { content: '<p>a</p>\n<p>b</p>' })])).toBe('a\n\nb');
});
