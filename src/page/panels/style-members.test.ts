import { expect, test, vi } from 'vitest';
import type { BlockStyleObject } from '@/document';
import type { BlockStyleSettings } from '@/styles';
import { getStyleMembers } from './style-members';

const settings = {
  typography: { fontSizes: { custom: [{ slug: 'large', size: '32px' }] } },
} as unknown as BlockStyleSettings;
const open = (value: BlockStyleObject, inheritedValue?: BlockStyleObject) => {
  const onChange = vi.fn();
  return { onChange, ...getStyleMembers({ value, inheritedValue, settings, onChange }) };
};
const size = 'typography.fontSize';

test.each([
  ['var:preset|font-size|large', '32px'],
  ['var:preset|font-size|gone', 'var:preset|font-size|gone'],
  [14, '14'],
  [{ from: 'elsewhere' }, undefined],
])('%j is shown as %s', (fontSize, shown) =>
  expect(open({ typography: { fontSize: fontSize as string } }).show(size)).toBe(shown),
);

test('what the theme gives is shown, and only what a person has set can be reset', () => {
  const theme = { typography: { fontSize: '20px', lineHeight: 0 } };
  const inherited = open({ typography: { lineHeight: 0 } }, theme);
  expect(inherited.show(size)).toBe('20px');
  expect(inherited.item('fontSize', size).hasValue()).toBe(false);
  expect(inherited.item('lineHeight', 'typography.lineHeight').hasValue()).toBe(true);
});

test('a change keeps the rest, and an empty value is none', () => {
  const value = { color: { text: 'red' }, typography: { fontSize: '9px', lineHeight: 2 } };
  const { set, item, onChange } = open(value);
  set(size, '');
  item('lineHeight', 'typography.lineHeight').onDeselect();
  expect(onChange.mock.calls).toEqual([
    [{ color: { text: 'red' }, typography: { fontSize: undefined, lineHeight: 2 } }],
    [{ color: { text: 'red' }, typography: { fontSize: '9px', lineHeight: undefined } }],
  ]);
  expect(value.typography.fontSize).toBe('9px');
});
