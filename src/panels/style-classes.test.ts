import { expect, test } from 'vitest';
import { getActiveStyle, getRenderedStyles, replaceActiveStyle } from './style-classes';

const rounded = { name: 'rounded', label: 'Rounded' };
const plain = { name: 'plain', label: 'Plain', isDefault: true };

test.each([
  ['', 'Default', 'is-style-rounded'],
  ['mine is-style-gone', 'Default', 'mine is-style-gone is-style-rounded'],
  ['mine is-style-rounded other', 'Rounded', 'mine other is-style-rounded'],
])('a block with the classes %j has the style %s', (className, label, withRounded) => {
  const styles = getRenderedStyles([rounded]);
  const active = getActiveStyle(styles, className);
  expect(active?.label).toBe(label);
  const chosen = replaceActiveStyle(className, active, rounded);
  expect(chosen).toBe(withRounded);
  expect(replaceActiveStyle(chosen, rounded, styles[0])).toBe(
    withRounded.replace('rounded', 'default'),
  );
});

test('a default of the type needs no other one', () => {
  expect(getRenderedStyles([rounded, plain])).toEqual([rounded, plain]);
  expect(getActiveStyle([rounded, plain], '')).toBe(plain);
  expect(getRenderedStyles()).toEqual([]);
});
