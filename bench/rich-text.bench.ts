// What a keystroke in a long formatted text costs: its HTML is read, changed and written again.
import { parseFragment } from 'parse5';
import { create, insert, registerFormatType, toHTMLString } from '@/content';
import { compareTimes } from './measure';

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
await compareTimes(
  { 'a key in them': type(long), 'a key in a 90th': type(sentence) },
  { atMost: 90 },
);
