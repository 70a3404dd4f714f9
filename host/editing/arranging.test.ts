import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import everything from '../site/posts/everything.html?raw';
import { phones, test } from '../testing';
import { addBlock } from '../testing/add-block';
import { findResting, hold } from '../testing/hold';

const html = async (page: Page) => (await page.evaluate(() => host.content())).html;
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });

/** The texts of the post in their order, each behind its element. */
const outline = async (page: Page) =>
  [...(await html(page)).matchAll(/<(p|h2|li)\b[^>]*>([^<]+)/g)].map(
    ([, tag, text]) => `${tag} ${text}`,
  );

async function add(page: Page, kind: string, ...lines: readonly string[]) {
  await addBlock(page, kind);
  for (const [index, line] of lines.entries()) {
    if (index) await page.keyboard.press('Enter');
    await page.keyboard.type(line);
  }
  await expect.poll(() => outline(page)).toContainEqual(expect.stringContaining(lines.at(-1)!));
}

async function choose(page: Page, ...path: readonly string[]) {
  const menu = button(page, 'Open Block Actions Menu');
  await findResting(menu);
  await menu.tap();
  for (const entry of path) await button(page, entry).tap();
}

/** Presses a button until it has nothing more to do; gives what the post was after each time. */
async function goAllTheWay(page: Page, name: 'Undo' | 'Redo') {
  const posts = [await html(page)];
  while (await button(page, name).isEnabled()) {
    await button(page, name).tap();
    posts.push(await html(page));
  }
  return posts;
}

test.for(phones)(
  'an article is written and arranged by touch on %s',
  { timeout: 120_000 },
  async (phone, { open }) => {
    const page = await open(phone);
    await page.evaluate(() => host.start({ initialData: '' }));
    await add(page, 'Heading', 'A day out');
    await add(page, 'Paragraph', 'To the sea');
    await add(page, 'Quote', 'Bring', 'a towel');
    await button(page, 'Navigate Up').tap();
    await add(page, 'List', 'Bread', 'Apples');
    const written = [
      'h2 A day out',
      'p To the sea',
      'p Bring',
      'p a towel',
      'li Bread',
      'li Apples',
    ];
    expect(await outline(page)).toEqual(written);

    const [heading, text, bring, towel, ...items] = written;
    const steps: readonly (readonly [act: () => Promise<unknown>, after: readonly string[]])[] = [
      [
        () => choose(page, 'Transform block…', 'Paragraph blocks'),
        [heading, text, bring, towel, 'p Bread', 'p Apples'],
      ],
      [() => button(page, 'Undo').tap(), written],
      [() => button(page, /^Move block up/).tap(), [heading, text, ...items, bring, towel]],
      [
        async () => {
          await hold(page, button(page, /^Move block up/));
          await button(page, 'Move to top').tap();
        },
        [...items, heading, text, bring, towel],
      ],
      [() => choose(page, 'Cut block'), [heading, text, bring, towel]],
      [
        async () => {
          await page.getByText('To the sea').tap();
          await choose(page, 'Paste block after');
        },
        [heading, text, ...items, bring, towel],
      ],
    ];
    await button(page, 'Navigate Up').tap();
    for (const [act, after] of steps) {
      await act();
      await expect.poll(() => outline(page)).toEqual(after);
    }

    const undone = await goAllTheWay(page, 'Undo');
    expect(undone.at(-1)).toBe('');
    expect(await goAllTheWay(page, 'Redo')).toEqual(undone.toReversed());
  },
);

test.for(phones)('a group is dissolved, and a new one filled, on %s', async (phone, { open }) => {
  const page = await open(phone);
  await page.evaluate((initialData) => host.start({ initialData }), everything);
  const before = await html(page);
  await button(page, /^Group Block/).tap();
  await button(page, 'Ungroup').tap();
  const group =
    /<!-- qz:group .*\n<div class="qz-block-group">([\s\S]*)<\/div>\n<!-- \/qz:group -->/;
  const after = before.replace(group, '$1');
  expect(after).not.toBe(before);
  expect(await html(page)).toBe(after);
  expect((await goAllTheWay(page, 'Undo')).at(-1)).toBe(before);
  expect((await goAllTheWay(page, 'Redo')).at(-1)).toBe(after);

  await page.evaluate(() => host.start({ initialData: '' }));
  await addBlock(page, 'Group');
  await page.getByTestId('appender-button').tap();
  await button(page, 'Paragraph block').tap();
  await page.keyboard.type('Inside');
  await expect.poll(async () => group.exec(await html(page))?.[1]).toContain('<p>Inside</p>');
});
