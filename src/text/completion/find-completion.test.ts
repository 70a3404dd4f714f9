import { expect, test } from 'vitest';
import { richText } from '@/content';
import { findCompletion } from './find-completion';

const blocks = {
  name: 'blocks',
  triggerPrefix: '/',
  allowContext: (before: string, after: string) => !`${before}${after}`.trim(),
};
const links = { name: 'links', triggerPrefix: '[[' };

/** The caret is where "|" stands; two of them select. */
function find(typed: string, { isWithoutItems = true, isErasing = false } = {}) {
  const [before, selected, after] = typed.split('|');
  const value = richText.create({ text: before + selected + (after ?? '') });
  const end = after === undefined ? before.length : before.length + selected.length;
  const found = findCompletion(
    [links, blocks],
    { ...value, start: before.length, end },
    {
      isWithoutItems,
      isErasing,
    },
  );
  return found && [found.completer.name, found.start, found.query];
}

test.each([
  ['/|', ['blocks', 0, '']],
  ['  /hea|', ['blocks', 2, 'hea']],
  ['Text /hea|', undefined],
  ['/hea| text', undefined],
  ['|/hea', undefined],
  ['/h|ea|', undefined],
  ['Æther, 한글 and café [[새로|.', ['links', 19, '새로']],
  ['[[one]] [[two|', ['links', 8, 'two']],
  ['[[ one|', undefined],
  [`[[${'a'.repeat(50)}|`, ['links', 0, 'a'.repeat(50)]],
  [`[[${'a'.repeat(51)}|`, undefined],
])('%s completes %j', (typed, expected) => {
  expect(find(typed)).toEqual(expected);
});

test('several words go on while something is offered, and after Backspace', () => {
  const found = ['links', 0, 'salt and'];
  expect(find('[[salt and|')).toBeUndefined();
  expect(find('[[salt and|', { isErasing: true })).toEqual(found);
  expect(find('[[salt and|', { isWithoutItems: false })).toEqual(found);
  expect(find('[[salt and  |', { isWithoutItems: false })).toBeUndefined();
});
