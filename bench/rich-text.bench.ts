// What a keystroke in a long formatted text costs: its HTML is read, changed and written again.
import { parseFragment } from 'parse5';
import { create, insert, registerFormatType, toHTMLString } from '@/content';
import { findCompletion } from '@/text/completion/find-completion';
import { compareTimes, median, report } from './measure';

registerFormatType('core/bold', { title: 'Bold', tagName: 'strong', className: null });
registerFormatType('core/link', {
  title: 'Link',
  tagName: 'a',
  className: null,
  attributes: { url: 'href' },
});

const sentence =
  'Lorem ipsum dolor sit amet, <strong>consectetur</strong> adipiscing elit, sed do eiusmod ' +
  'tempor <a href="https://example.com/?a=1&amp;b=2">incididunt</a> ut labore et dolore magna ' +
  'aliqua &amp; ut enim ad minim veniam, quis nostrud exercitation ullamco laboris. ';
const long = sentence.repeat(90);

const type = (html: string) => () => toHTMLString({ value: insert(create({ html }), 'x') });

console.log(`${create({ html: long }).text.length} characters`);
await compareTimes(
  {
    'a key in them': type(long),
    'reading their HTML with a plain parser': () => parseFragment(long),
  },
  { atMost: 3 },
);
// In proportion to the text, and no more. From 16,000 characters on their lists lie in another part of
// the memory, which is slower: so both texts are longer.
await compareTimes(
  { 'a key in ten times as much': type(long.repeat(10)), 'a key in them': type(long) },
  { atMost: 20 },
);

// Each letter is also looked at for something to complete.
const value = create({ html: `${long}/ [[` });
const atEnd = { ...value, start: value.text.length, end: value.text.length };
const allowContext = (before: string, after: string) => !/\S/.test(before) && !/\S/.test(after);
const completers = [
  { name: 'links', triggerPrefix: '[[' },
  { name: 'blocks', triggerPrefix: '/', allowContext },
];
const look = () => findCompletion(completers, atEnd, { isWithoutItems: true, isErasing: false });
const calls = 1000;
const samples = Array.from({ length: 15 }, () => {
  const start = performance.now();
  for (let call = 0; call < calls; call++) look();
  return (performance.now() - start) / calls;
});
report('looking for something to complete, in ms', median(samples), 0.2);
