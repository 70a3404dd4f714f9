/*
 * Opens each post on each of two phones, types the keys in a real browser and waits until what is
 * read back equals the expected post. The bar in a text stands for the caret, so a case checks
 * where the caret is as well as the content. Where the keys end in "!", that letter shows that
 * typing goes on at the new place.
 */
import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { li, ol, open, p, post, quote, read, ul } from '../post.fixture';

/**
 * Alignment and level stand in the block comment as well as in the tag. The texts are compared
 * whole, so a heading that loses either one in a split or a merge fails the case.
 */
const centred = (text: string) =>
  `<!-- qz:heading {"textAlign":"center","level":3} -->\n<h3 class="qz-block-heading has-text-align-center">${text}</h3>\n<!-- /qz:heading -->`;

type Post = readonly string[];

/**
 * Enter in the middle of a heading gives two headings with the same attributes, but at its end it
 * gives a plain paragraph, and at its start an empty paragraph above.
 */
const cases: readonly (readonly [before: Post, keys: string, after: Post])[] = [
  // Paragraphs and headings
  [[p('Hello'), p('|world')], '{Backspace}', [p('Hello|world')]],
  [[centred('|Title')], '{Enter}', [p(), centred('|Title')]],
  [[centred('Tit|le')], '{Enter}!', [centred('Tit'), centred('!|le')]],
  [[centred('Title|')], '{Enter}!', [centred('Title'), p('!|')]],
  [[p('One'), centred('|')], '{Backspace}!', [p('One!|')]],

  // Between a list and what is beside it
  [[ul(li('One')), ul(li('|Two'))], '{Backspace}', [ul(li('One'), li('|Two'))]],
  [[p('End|'), ul(li('One'), li('Two'))], '{Delete}', [p('End|'), p('One'), ul(li('Two'))]],
  [[ul(li('|One', ul(li('Sub'))))], '{Backspace}', [p('|One'), ul(li('Sub'))]],

  // Between items
  [[ul(li('A', ul(li('B'))), li('|C'))], '{Backspace}', [ul(li('A', ul(li('B|C'))))]],
  [
    [ul(li('A', ul(li('B'))), li('|C', ol(li('D'))))],
    '{Backspace}',
    [ul(li('A', ul(li('B|C')), ol(li('D'))))],
  ],
  [[ul(li('A|', ul(li('B'))))], '{Delete}', [ul(li('A|'), li('B'))]],
  [[ul(li('A', ul(li('B|')), ol(li('C'))))], '{Delete}', [ul(li('A', ul(li('B|'))), li('C'))]],
  [[ul(li('A', ul(li('B'), li('|C'))))], '{Backspace}!', [ul(li('A', ul(li('B'))), li('!|C'))]],

  // Enter in a list
  [[ul(li('On|e', ul(li('Sub'))))], '{Enter}!', [ul(li('On'), li('!|e', ul(li('Sub'))))]],
  [[ul(li('|One', ul(li('Sub'))))], '{Enter}', [ul(li(), li('|One', ul(li('Sub'))))]],
  [[ul(li('A', ul(li('B'), li('|'))))], '{Enter}!', [ul(li('A', ul(li('B'))), li('!|'))]],
  [[ol(li('A'), li('|'), li('B'))], '{Enter}!', [ol(li('A')), p('!|'), ol(li('B'))]],
  [
    [ul(li('A'), li('|', ul(li('B')), ol(li('C'))), li('D'))],
    '{Enter}!',
    [ul(li('A')), p('!|'), ul(li('B'), li('C'), li('D'))],
  ],

  // A quote's citation
  [[quote([p('Said')], 'Me|')], '{Enter}!', [quote([p('Said')], 'Me'), p('!|')]],
  [[quote([p('Said')], 'M|e')], '{Enter}!', [quote([p('Said')], 'M<br>!|e')]],
];

for (const phone of ['ios', 'android'] as const)
  test.each(cases)(`%j and %s give %j on ${phone}`, async (before, keys, after) => {
    await open(phone, ...before);
    await userEvent.keyboard(keys);
    // Read again and again until it matches or time runs out, as the editor may still be drawing
    // when the keys have been sent.
    await expect.poll(read).toBe(post(...after));
  });
