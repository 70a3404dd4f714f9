/*
 * Checks how a nested style record becomes CSS, first as an inline style object and then as text.
 * Both outputs come from the same walk over the known properties, so the cases on values and
 * skipped members matter to both.
 */
import { describe, expect, test } from 'vitest';
import type { BlockStyleObject } from '@/document';
import { compileCSS, getInlineStyles } from './style-rules';

describe('getInlineStyles', () => {
  // The number 0 is dropped as not set, while the strings 0 and 0px are kept, so a radius of 0
  // vanishes beside a width of 0px.
  test.each<[BlockStyleObject, object]>([
    [
      { color: { text: '#111', background: 'var:preset|color|pale-pink', gradient: 'none' } },
      {
        color: '#111',
        backgroundColor: 'var(--qz--preset--color--pale-pink)',
        background: 'none',
      },
    ],
    [
      { spacing: { padding: { left: 'var:preset|spacing|40', top: '1em' }, margin: '0' } },
      { paddingTop: '1em', paddingLeft: 'var(--qz--preset--spacing--40)', margin: '0' },
    ],
    [
      { border: { radius: { topLeft: '2px' }, top: { color: 'red', width: '1px' } } },
      { borderTopLeftRadius: '2px', borderTopColor: 'red', borderTopWidth: '1px' },
    ],
    [{ border: { radius: 0, width: '0px' } }, { borderWidth: '0px' }],
    [
      { typography: { lineHeight: 1.5, textColumns: 2 }, dimensions: { minHeight: '5vh' } },
      { minHeight: '5vh', lineHeight: 1.5, columnCount: 2 },
    ],
    // These style inner elements and the space between inner blocks, not the element itself.
    [{ elements: { link: { color: { text: 'red' } } }, spacing: { blockGap: '1em' } }, {}],
  ])('%j', (style, inline) => {
    expect(getInlineStyles(style)).toEqual(inline);
  });
});

test('compiles declarations, and with a selector a rule', () => {
  const style = { spacing: { padding: { left: '1px', right: '2px' } } };
  // Declarations follow the order of the property table, not of the style: right comes before left
  // although left is given first.
  expect(compileCSS(style)).toBe('padding-right: 2px; padding-left: 1px;');
  expect(compileCSS(style, { selector: '.a' })).toBe(
    '.a { padding-right: 2px; padding-left: 1px; }',
  );
  // Without declarations the selector is left out too, so no empty rule is written.
  expect(compileCSS({}, { selector: '.a' })).toBe('');
});
