import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { li, ol, open, p, post, quote, read, ul } from './post.fixture';

type Post = readonly string[];
type Case = readonly [what: string, before: Post, keys: string, after: Post];

const centred = (text: string) =>
  `<!-- qz:heading {"textAlign":"center","level":3} -->\n<h3 class="qz-block-heading has-text-align-center">${text}</h3>\n<!-- /qz:heading -->`;

const aligned = (text: string) =>
  `<!-- qz:paragraph {"align":"center"} -->\n<p class="has-text-align-center">${text}</p>\n<!-- /qz:paragraph -->`;

const button = (text: string) =>
  `<!-- qz:button -->\n<div class="qz-block-button"><a class="qz-block-button__link qz-element-button">${text}</a></div>\n<!-- /qz:button -->`;

/** Keys, and what they make of a post. Exclamation marks are typed where the caret really is. */
const cases: readonly Case[] = [
  ['paragraphs join', [p('Hello'), p('|world')], '{Backspace}!', [p('Hello!|world')]],
  ['an empty heading goes', [p('One'), centred('|')], '{Backspace}!', [p('One!|')]],
  ['an empty quote goes, too', [ul(li('One')), quote([p('|')])], '{Backspace}!', [ul(li('One!|'))]],
  [
    'or leaves the caret to what follows',
    [quote([p('|')]), p('One')],
    '{Backspace}!',
    [p('!|One')],
  ],
  ['an empty paragraph starts afresh', [aligned('Hi|')], '{Enter}!', [aligned('Hi'), p('!|')]],
  ['a heading gets room before it', [centred('|Title')], '{Enter}!', [p(), centred('!|Title')]],
  ['a heading is split', [centred('Tit|le')], '{Enter}!', [centred('Tit'), centred('!|le')]],
  ['text goes on after a heading', [centred('Title|')], '{Enter}!', [centred('Title'), p('!|')]],

  ['lists join', [ul(li('One')), ul(li('|Two'))], '{Backspace}!', [ul(li('One'), li('!|Two'))]],
  [
    'an item comes out of a list that follows',
    [p('End|'), ul(li('One'), li('Two'))],
    '{Delete}!',
    [p('End!|'), p('One'), ul(li('Two'))],
  ],
  [
    'the first item becomes a paragraph',
    [ul(li('|One', ul(li('Sub'))))],
    '{Backspace}!',
    [p('!|One'), ul(li('Sub'))],
  ],
  [
    'a numbered list goes with its last item',
    [p('A'), ol(li('|One'))],
    '{Backspace}!',
    [p('A'), p('!|One')],
  ],

  [
    'an item joins the one above it on the screen',
    [ul(li('A', ul(li('B'))), li('|C', ol(li('D'))))],
    '{Backspace}!',
    [ul(li('A', ul(li('B!|C')), ol(li('D'))))],
  ],
  [
    'what is nested in two items becomes one list',
    [ul(li('A', ul(li('B'))), li('|C', ul(li('D'))))],
    '{Backspace}!',
    [ul(li('A', ul(li('B!|C'), li('D'))))],
  ],
  [
    'a nested item comes out first',
    [ul(li('A', ul(li('B'), li('|C'))))],
    '{Backspace}!',
    [ul(li('A', ul(li('B'))), li('!|C'))],
  ],
  ['the next item does, too', [ul(li('A|', ul(li('B'))))], '{Delete}!', [ul(li('A!|'), li('B'))]],
  [
    'also from a second nested list',
    [ul(li('A', ul(li('B|')), ol(li('C'))))],
    '{Delete}!',
    [ul(li('A', ul(li('B!|'))), li('C'))],
  ],

  [
    'the second half of an item keeps what is nested',
    [ul(li('On|e', ul(li('Sub'))))],
    '{Enter}!',
    [ul(li('On'), li('!|e', ul(li('Sub'))))],
  ],
  [
    'an empty nested item comes out',
    [ul(li('A', ul(li('B'), li('|'))))],
    '{Enter}!',
    [ul(li('A', ul(li('B'))), li('!|'))],
  ],
  [
    'an empty item ends its list with Shift, too',
    [ul(li('A'), li('|'))],
    '{Shift>}{Enter}{/Shift}!',
    [ul(li('A')), p('!|')],
  ],
  [
    'what follows an item that comes out stays below it',
    [ul(li('A', ul(li('|')), ol(li('B'))))],
    '{Enter}!',
    [ul(li('A'), li('!|', ol(li('B'))))],
  ],
  [
    'an empty item ends its list, and what is nested goes on',
    [ol(li('A'), li('|', ul(li('B')), ol(li('C'))), li('D'))],
    '{Enter}!',
    [ol(li('A')), p('!|'), ol(li('B'), li('C'), li('D'))],
  ],

  [
    'text goes on after a quote',
    [quote([p('Said')], 'Me|')],
    '{Enter}!',
    [quote([p('Said')], 'Me'), p('!|')],
  ],
  [
    'a citation has lines',
    [quote([p('Said')], 'M|e')],
    '{Enter}!',
    [quote([p('Said')], 'M<br>!|e')],
  ],

  [
    'a button outside of a row is written on',
    [quote([button('Go|')], 'Me')],
    '!',
    [quote([button('Go!|')], 'Me')],
  ],
  [
    'and goes without the block around it',
    [quote([button('|')], 'Me')],
    '{Backspace}!',
    [quote([p('!|')], 'Me')],
  ],
];

for (const phone of ['ios', 'android'] as const)
  test.each(cases)(`%s on ${phone}`, async (_, before, keys, after) => {
    await open(phone, ...before);
    await userEvent.keyboard(keys);
    await expect.poll(read).toBe(post(...after));
  });

test('a list keeps an item by which it can be touched', async () => {
  const screen = await open('ios', ul(li('|')));
  for (const after of [post(ul(li()), p('|')), post(ul(li()), p('|'), p())]) {
    (screen.getByRole('textbox', { name: 'List item' }).element() as HTMLElement).focus();
    await userEvent.keyboard('{Enter}');
    await expect.poll(read).toBe(after);
  }
});

function paste(html: string) {
  const clipboardData = new DataTransfer();
  clipboardData.setData('text/html', html);
  document.activeElement!.dispatchEvent(
    new ClipboardEvent('paste', { clipboardData, bubbles: true, cancelable: true }),
  );
}

test.each([
  ['<ul><li>one<ol><li>two</li></ol></li></ul>', ul(li('one', ol(li('two!|'))))],
  ['<blockquote><p>one</p><p>two</p></blockquote>', quote([p('one'), p('two!|')])],
])('writing goes on at the end of %s', async (html, pasted) => {
  await open('ios', p('a|b'));
  paste(html);
  await userEvent.keyboard('!');
  await expect.poll(read).toBe(post(p('a'), pasted, p('b')));
});

const sub = ul(li('Sub'));
const picture = '<img src="https://x.test/a.png">';

test.each([
  ['<p>one</p><p>two</p>', 'a|b', [li('a'), li('one'), li('two!|'), li('b', sub)]],
  ['<ul><li>one</li><li>two</li></ul>', 'a|', [li('a'), li('one'), li('two!|', sub)]],
  ['<ul><li>one</li><li>two</li></ul>', '|', [li('one'), li('two!|', sub)]],
  [picture, 'a|b', [li('a!|b', sub)]],
  [`<p>one</p>${picture}`, '|', [li('one!|', sub)]],
])('%s pasted into an item with "%s" keeps what is nested', async (html, text, items) => {
  await open('ios', ul(li(text, sub)));
  paste(html);
  await userEvent.keyboard('!');
  await expect.poll(read).toBe(ul(...items));
});

test('a paragraph for members takes the words of what can’t be for them alone', async () => {
  const forMembers = (text: string) => p(text).replace('qz:paragraph', '$& {"readers":"members"}');
  await open('ios', forMembers('|'));
  paste(`${p('One')}<!-- qz:acme/map --><p>Map</p><!-- /qz:acme/map -->`);
  await expect.poll(read).toBe(forMembers('One<br>Map|'));
});
