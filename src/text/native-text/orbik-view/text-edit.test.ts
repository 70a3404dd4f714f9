import { expect, test } from 'vitest';
import { type RichTextValue, richText } from '@/content';
import { findEdit, rebase } from './text-edit';

/** "[" and "]" stand around the selection, "|" is a caret. */
function parse(marked: string): RichTextValue {
  const text = marked.replace('|', '[]');
  const [start, end] = [text.indexOf('['), text.indexOf(']') - 1];
  const value = richText.create({ html: text.replace(/[[\]]/g, '') });
  return start < 0 ? value : { ...value, start, end };
}

function write(value: RichTextValue): string {
  const { text, start = 0, end = start } = value;
  const selected = start === end ? '|' : `[${text.slice(start, end)}]`;
  return text.slice(0, start) + selected + text.slice(end);
}

test.each([
  ['typed elsewhere', 'one two', 'one two!|', 'ONE two', 'ONE two!|'],
  ['both at the caret', 'a|', 'ab|', 'aXYZ|', 'aXYZb|'],
  ['only moved the caret', 'one two|', 'o|ne two', '> one two|', '> o|ne two'],
  [
    'replaced a word that the editor has left',
    'one two',
    'one 2|',
    'one two three',
    'one 2| three',
  ],
  ['removed a part with something new in it', 'abcdef', 'a|f', 'abc-def', 'a-|f'],
  ['typed into what the editor has removed', 'abcdef', 'abcX|def', 'af', 'aX|f'],
  ['both removed the same', 'abcdef', 'ab|ef', 'aef', 'a|ef'],
])('the person %s', (_name, base, mine, theirs, merged) => {
  expect(write(rebase(parse(base), parse(mine), parse(theirs)))).toBe(merged);
});

test.each([
  ['a letter beside its like, at the caret', 'aa', 'aaa', 1, { start: 0, end: 0, text: 'a' }],
  ['a word corrected before the caret', 'teh end', 'the end', 7, { start: 1, end: 3, text: 'he' }],
  ['whole emoji', 'a😀', 'a😁', 3, { start: 1, end: 3, text: '😁' }],
])('finds %s', (_name, before, after, caret, edit) => {
  expect(findEdit(before, after, caret)).toEqual(edit);
});
