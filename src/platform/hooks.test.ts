import { afterEach, expect, test, vi } from 'vitest';
import { createHooks } from './hooks';

afterEach(() => void vi.restoreAllMocks());

test('runs callbacks by priority, then in the order of adding', () => {
  const hooks = createHooks();
  const append = (letter: string) => (text: string, suffix: string) => text + letter + suffix;
  hooks.addFilter('word', 'late', append('c'), 11);
  hooks.addFilter('word', 'one', append('a'));
  hooks.addFilter('word', 'one', append('b'));
  expect(hooks.applyFilters('word', '', '.')).toBe('a.b.c.');
  expect(hooks.applyFilters('nothing added', 'same')).toBe('same');
  expect(hooks.hasFilter('word')).toBe(true);
  expect(hooks.hasAction('word')).toBe(false);

  hooks.removeFilter('word', 'one');
  expect(hooks.applyFilters('word', '', '.')).toBe('c.');
});

test('counts a callback that is added again once, in its first place', () => {
  const hooks = createHooks();
  const calls: string[] = [];
  const first = () => calls.push('first');
  hooks.addAction('start', 'core', first);
  hooks.addAction('start', 'core', () => calls.push('second'));
  hooks.addAction('start', 'core', first);
  hooks.doAction('start');
  expect(calls).toEqual(['first', 'second']);
});

test('tells of every callback added and removed', () => {
  const hooks = createHooks();
  const events: unknown[] = [];
  hooks.addAction('hookAdded', 'test', (hook, namespace) => events.push(['+', hook, namespace]));
  hooks.addAction('hookRemoved', 'test', (hook, namespace) => events.push(['-', hook, namespace]));
  events.length = 0;
  hooks.addFilter('word', 'one', () => '');
  hooks.removeFilter('word', 'one');
  hooks.removeFilter('word', 'one');
  expect(events).toEqual([
    ['+', 'word', 'one'],
    ['-', 'word', 'one'],
  ]);
});

test('finishes a run with the callbacks that it began with', () => {
  const hooks = createHooks();
  const calls: string[] = [];
  hooks.addAction('start', 'one', () => {
    calls.push(`one in ${hooks.currentAction()}`);
    hooks.removeAction('start', 'two');
    hooks.addAction('start', 'three', () => calls.push('three'));
  });
  hooks.addAction('start', 'two', () => calls.push('two'));
  hooks.doAction('start');
  expect(calls).toEqual(['one in start', 'two']);
  expect(hooks.doingAction()).toBe(false);
});

test('goes on without a callback that fails, and reports it once', () => {
  const report = vi.spyOn(console, 'error').mockReturnValue();
  const hooks = createHooks();
  const letters = (word: string) => {
    throw new Error(`No letters in ${word}`);
  };
  hooks.addFilter('word', 'one', (word) => `${word}!`);
  hooks.addFilter('word', 'two', letters);
  hooks.addFilter('word', 'three', (word) => `${word}?`);
  expect(['a', 'ab', 'abc'].map((word) => hooks.applyFilters('word', word))).toEqual([
    'a!?',
    'ab!?',
    'abc!?',
  ]);
  expect(report.mock.calls).toEqual([[new Error('No letters in a!')]]);

  const last = vi.fn();
  hooks.addAction('start', 'one', () => letters('start'));
  hooks.addAction('start', 'two', last);
  hooks.doAction('start');
  expect([last.mock.calls.length, report.mock.calls.length]).toEqual([1, 2]);
  expect(hooks.doingAction()).toBe(false);
});

test('leaves out a callback that forgets to return, and names each one', () => {
  const report = vi.spyOn(console, 'error').mockReturnValue();
  const hooks = createHooks();
  const forget = () => {};
  hooks.addFilter('word', 'acme/one', forget);
  hooks.addFilter('word', 'acme/two', forget);
  hooks.addFilter('word', 'acme/three', (word) => word && `${word}!`);
  expect([hooks.applyFilters('word', 'a'), hooks.applyFilters('word', 'b')]).toEqual(['a!', 'b!']);
  expect(report.mock.calls).toEqual([
    [expect.stringContaining('acme/one')],
    [expect.stringContaining('acme/two')],
  ]);

  hooks.addFilter('word', 'acme/four', () => null);
  expect(hooks.applyFilters('word', 'a')).toBe(null);
});

test('lets nobody answer a filter that starts with nothing', () => {
  const report = vi.spyOn(console, 'error').mockReturnValue();
  const hooks = createHooks();
  hooks.addFilter('typed', 'before', () => 'a former text');
  hooks.addFilter('typed', 'now', () => undefined);
  expect(hooks.applyFilters('typed')).toBe(undefined);
  expect(report).not.toHaveBeenCalled();
});
