import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { blockEditorStore } from '@/document';
import { dispatch, select } from '@/platform';
import { li, ol, open, p, quote, read, ul } from './post.fixture';

const press = (name: string) => page.getByRole('button', { name, exact: true }).click();

const lockedItem = (text: string) =>
  li(text).replace('-item -->', '-item {"lock":{"move":true}} -->');

type Case = readonly [what: string, before: string, button: string, after: string];

/** Buttons, and what they make of a post. An exclamation mark is typed after the press. */
const cases: readonly Case[] = [
  [
    'an item is nested in bullets',
    ol(li('A'), li('B|'), li('C')),
    'Indent',
    ol(li('A', ul(li('B!|'))), li('C')),
  ],
  [
    'an item joins the last of several lists',
    ul(li('A', ul(li('B')), ol(li('C'))), li('D|', ul(li('E')))),
    'Indent',
    ul(li('A', ul(li('B')), ol(li('C'), li('D!|', ul(li('E')))))),
  ],
  [
    'an item takes those after it along',
    ul(li('A', ol(li('B'), li('C|'), li('D')))),
    'Outdent',
    ul(li('A', ol(li('B'))), li('C!|', ol(li('D')))),
  ],
  [
    'an item stays above what follows in another list',
    ul(li('A', ul(li('B|')), ol(li('C')))),
    'Outdent',
    ul(li('A'), li('B!|', ol(li('C')))),
  ],
  ['a locked item stays', ul(li('A'), lockedItem('B|')), 'Indent', ul(li('A'), lockedItem('B!|'))],
  [
    'a locked nested item stays',
    ul(li('A', ul(lockedItem('B|')))),
    'Outdent',
    ul(li('A', ul(lockedItem('B!|')))),
  ],
];

test.each(cases)('%s', async (_, before, button, after) => {
  await open('ios', before);
  await press(button);
  await userEvent.keyboard('!');
  await expect.poll(read).toBe(after);
});

test('a list changes its kind, and comes out of the item that holds it', async () => {
  await open('android', ul(li('A', ul(li('B'), li('C')), ol(li('D')))));
  const [outer] = select(blockEditorStore).getBlocks();
  dispatch(blockEditorStore).selectBlock(outer.innerBlocks[0].innerBlocks[0].clientId);
  await press('Ordered');
  await expect.poll(read).toBe(ul(li('A', ol(li('B'), li('C')), ol(li('D')))));
  await press('Outdent');
  await expect.poll(read).toBe(ul(li('A', ol(li('D'))), li('B'), li('|C')));
});

test('a heading changes its level and its side, and gives the side up again', async () => {
  await open(
    'ios',
    '<!-- qz:heading -->\n<h2 class="qz-block-heading">A|</h2>\n<!-- /qz:heading -->',
  );
  await press('Change heading level');
  await press('Heading 4');
  await press('Align text');
  await press('Align text right');
  await expect.poll(() => document.activeElement?.role).toBe('textbox');
  await userEvent.keyboard('!');
  await expect
    .poll(read)
    .toBe(
      '<!-- qz:heading {"textAlign":"right","level":4} -->\n<h4 class="qz-block-heading has-text-align-right">A!|</h4>\n<!-- /qz:heading -->',
    );
  await press('Align text');
  await press('Align text right');
  await expect.poll(read).not.toContain('right');
});

test('a quote asks for its citation while somebody works on it', async () => {
  await open('android', quote([p('Said')]), p('|'));
  const hasCitation = () => document.querySelector('[aria-placeholder="Add citation"]') !== null;
  const [{ innerBlocks }, after] = select(blockEditorStore).getBlocks();
  expect(hasCitation()).toBe(false);
  dispatch(blockEditorStore).selectBlock(innerBlocks[0].clientId);
  await expect.poll(hasCitation).toBe(true);
  dispatch(blockEditorStore).selectBlock(after.clientId);
  await expect.poll(hasCitation).toBe(false);
});
