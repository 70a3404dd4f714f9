/*
 * Writes posts by touch and rearranges their blocks. The long article is compared by an outline of
 * its texts, since only their order and elements matter there; the group is compared by its exact
 * HTML. Both then go through the whole history, back and forth, to show that undoing and redoing
 * reach the same posts.
 */
import { expect } from 'vitest';
import everything from '../site/posts/everything.html?raw';
import { type Editor, phones, test } from '../testing';
import { addBlock } from '../testing/add-block';
import { findResting, hold } from '../testing/hold';

/** The texts of the post in their order, each behind its element. */
const outline = async ({ html }: Editor) =>
  [...(await html()).matchAll(/<(p|h2|li)\b[^>]*>([^<]+)/g)].map(
    ([, tag, text]) => `${tag} ${text}`,
  );

/**
 * Presses Enter between the lines but not before the first, as the new block already takes the
 * text. Waits until the last line is in the post, so that the next action finds it there; at least
 * one line is needed for that.
 */
async function add(editor: Editor, kind: string, ...lines: readonly string[]) {
  const { keyboard } = editor.page;
  await addBlock(editor, kind);
  for (const [index, line] of lines.entries()) {
    if (index) await keyboard.press('Enter');
    await keyboard.type(line);
  }
  await expect.poll(() => outline(editor)).toContainEqual(expect.stringContaining(lines.at(-1)!));
}

/**
 * The button may still be moving after the action before, so it is opened only when it has come to
 * rest.
 */
async function choose({ button, press }: Editor, ...path: readonly string[]) {
  await findResting(button('Open Block Actions Menu'));
  await press('Open Block Actions Menu', ...path);
}

/** Presses a button until it has nothing more to do; gives what the post was after each time. */
async function goAllTheWay({ html, button }: Editor, name: 'Undo' | 'Redo') {
  // Starts with the post as it stands, so three presses give four entries.
  const posts = [await html()];
  while (await button(name).isEnabled()) {
    await button(name).tap();
    posts.push(await html());
  }
  return posts;
}

test.for(phones)(
  'an article is written and arranged by touch on %s',
  { timeout: 120_000 },
  async (phone, { open }) => {
    const editor = await open(phone, '');
    const { page, button, press } = editor;
    await add(editor, 'Heading', 'A day out');
    await add(editor, 'Paragraph', 'To the sea');
    await add(editor, 'Quote', 'Bring', 'a towel');
    // Leads from the paragraph to the quote around it, so that this is the selected block when the
    // list is added.
    await press('Navigate Up');
    await add(editor, 'List', 'Bread', 'Apples');
    const written = [
      'h2 A day out',
      'p To the sea',
      'p Bring',
      'p a towel',
      'li Bread',
      'li Apples',
    ];
    expect(await outline(editor)).toEqual(written);

    const [heading, text, bring, towel, ...items] = written;
    // The steps build on each other: each starts from the post that the one before has left, and
    // only the second takes a step back. Their order can't be changed without changing what is
    // expected.
    const steps: readonly (readonly [act: () => Promise<unknown>, after: readonly string[]])[] = [
      [
        () => choose(editor, 'Transform block…', 'Paragraph blocks'),
        [heading, text, bring, towel, 'p Bread', 'p Apples'],
      ],
      [() => press('Undo'), written],
      [() => press(/^Move block up/), [heading, text, ...items, bring, towel]],
      [
        async () => {
          // For a second, the arrow stays under the finger that has moved the block.
          await page.waitForTimeout(1500);
          await hold(page, button(/^Move block up/));
          await press('Move to top');
        },
        [...items, heading, text, bring, towel],
      ],
      [() => choose(editor, 'Cut block'), [heading, text, bring, towel]],
      [
        async () => {
          await page.getByText('To the sea').tap();
          await choose(editor, 'Paste block after');
        },
        [heading, text, ...items, bring, towel],
      ],
    ];
    // The caret is in the last item. From here on the whole list is selected, which is why both
    // items are transformed and moved together.
    await press('Navigate Up');
    for (const [act, after] of steps) {
      await act();
      await expect.poll(() => outline(editor)).toEqual(after);
    }

    const undone = await goAllTheWay(editor, 'Undo');
    expect(undone.at(-1)).toBe('');
    // Going forward must pass through the same posts the other way round: C, B, A on the way back
    // means A, B, C again.
    expect(await goAllTheWay(editor, 'Redo')).toEqual(undone.toReversed());
  },
);

test.for(phones)('a group is dissolved, and a new one filled, on %s', async (phone, { open }) => {
  const editor = await open(phone, everything);
  const { page, html, press } = editor;
  const before = await html();
  await press(/^Group Block/, 'Ungroup');
  const group =
    /<!-- qz:group .*\n<div class="qz-block-group">([\s\S]*)<\/div>\n<!-- \/qz:group -->/;
  const after = before.replace(group, '$1');
  // Had the pattern not matched, nothing would be replaced, and the comparisons below would expect
  // an unchanged post.
  expect(after).not.toBe(before);
  expect(await html()).toBe(after);
  expect((await goAllTheWay(editor, 'Undo')).at(-1)).toBe(before);
  expect((await goAllTheWay(editor, 'Redo')).at(-1)).toBe(after);

  await editor.start('');
  await addBlock(editor, 'Group');
  await page.getByTestId('appender-button').tap();
  await press('Paragraph block');
  await page.keyboard.type('Inside');
  // Before the group has been written the pattern finds nothing, which gives undefined and lets
  // the poll try again.
  await expect.poll(async () => group.exec(await html())?.[1]).toContain('<p>Inside</p>');
});
