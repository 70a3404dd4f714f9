/*
 * Checks that format types can be registered, found by bare element or by class name, and removed,
 * and that a refused registration returns nothing and logs one message. The tests share one store
 * and one silenced `console.error`, and depend on their order: the refusals need `a/first` and
 * `a/second` from the first test.
 */
import { expect, test, vi } from 'vitest';
import { select } from '@/platform';
import { registerFormatType, richTextStore, unregisterFormatType } from './format-types';

const settings = { title: 'A', tagName: 'b', className: null };
const error = vi.spyOn(console, 'error').mockImplementation(() => {});

test('registers and removes', () => {
  const first = registerFormatType('a/first', settings)!;
  const second = registerFormatType('a/second', { ...settings, className: '_x' })!;
  const { getFormatTypes, getFormatTypeForBareElement, getFormatTypeForClassName } =
    select(richTextStore);
  expect(getFormatTypes()).toEqual([first, second]);
  expect(getFormatTypeForBareElement('b')).toBe(first);
  expect(getFormatTypeForClassName('y _x')).toBe(second);
  // A `name` in the settings wins over the first argument.
  expect(registerFormatType('a/b', { ...settings, name: 'a/own', tagName: 'i' })?.name).toBe(
    'a/own',
  );
  expect(unregisterFormatType('a/own')?.name).toBe('a/own');
  // Has to come before the next removal, which logs an error on purpose.
  expect(error).not.toHaveBeenCalled();
  expect(unregisterFormatType('a/own')).toBeUndefined();
  expect(error).toHaveBeenCalledWith('Format a/own is not registered.');
});

// Each row overrides part of valid settings. The row with four keywords also has a wrong title, so
// it shows that keywords are checked first.
test.each([
  [{ name: 1 }, 'Format names must be strings.'],
  [{ name: 'a/B' }, /^Format names must contain a namespace prefix/],
  [{ name: 'a/first' }, 'Format "a/first" is already registered.'],
  [{ tagName: '' }, 'Format tag names must be a string.'],
  [{ className: '' }, 'Format class names must be a string, or null to handle bare elements.'],
  [{ className: '1' }, /^A class name must begin with a letter/],
  [{}, 'Format "a/first" is already registered to handle bare tag name "b".'],
  [{ className: '_x' }, 'Format "a/second" is already registered to handle class name "_x".'],
  [{ tagName: 'i', title: '' }, 'The format "a/new" must have a title.'],
  [
    { tagName: 'i', title: 1, keywords: ['1', '2', '3', '4'] },
    'The format "a/new" can have a maximum of 3 keywords.',
  ],
  [{ tagName: 'i', title: 1 }, 'Format titles must be strings.'],
])('refuses %o', (wrong, message) => {
  // Drops the calls of earlier tests, since exactly one is expected below.
  error.mockClear();
  expect(registerFormatType('a/new', { ...settings, ...wrong } as any)).toBeUndefined();
  expect(error.mock.calls).toEqual([[expect.stringMatching(message)]]);
  expect(select(richTextStore).getFormatType('a/new')).toBeUndefined();
});
