import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { phones, test } from '../testing';
import { hold } from '../testing/hold';

const block = (name: string, html: string) => `<!-- qz:${name} -->\n${html}\n<!-- /qz:${name} -->`;
const P = (text: string) => block('paragraph', `<p>${text}</p>`);
const H2 = (text: string) => block('heading', `<h2 class="qz-block-heading">${text}</h2>`);
const quote = block('quote', `<blockquote class="qz-block-quote">${P('Quoted')}</blockquote>`);
const image = block('image', '<figure class="qz-block-image"><img src="a.png" alt=""/></figure>');
const post = (...blocks: readonly string[]) => blocks.join('\n\n');

const html = async (page: Page) => (await page.evaluate(() => host.content())).html;
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

async function start(page: Page, ...blocks: readonly string[]) {
  await page.evaluate((initialData) => host.start({ initialData }), post(...blocks));
}
async function choose(page: Page, ...path: readonly string[]) {
  await button(page, 'Open Block Actions Menu').tap();
  for (const entry of path) await button(page, entry).tap();
}

test.for(phones)('what the menu of a block does is one step on %s', async (phone, { open }) => {
  const page = await open(phone);
  const before = [P('One'), quote, image];
  await start(page, ...before);
  const steps: readonly (readonly [entry: readonly string[], after: readonly string[]])[] = [
    [
      ['Transform block…', 'Heading'],
      [H2('One'), quote, image],
    ],
    [['Duplicate block'], [P('One'), ...before]],
    [['Cut block'], [quote, image]],
  ];
  await page.getByText('One').tap();
  for (const [path, after] of steps) {
    await choose(page, ...path);
    await expect.poll(() => html(page)).toBe(post(...after));
    await button(page, 'Undo').tap();
    await expect.poll(() => html(page)).toBe(post(...before));
  }
  // The text has its caret again.
  await page.keyboard.type('!');
  await expect.poll(() => html(page)).toBe(post(P('One!'), quote, image));
  await button(page, 'Undo').tap();

  await button(page, 'Image Block. Row 3').tap();
  await choose(page, 'Paste block after');
  await expect.poll(() => html(page)).toBe(post(...before, P('One')));
  await button(page, 'Image Block. Row 3').tap();
  await choose(page, 'Remove block');
  await expect.poll(() => html(page)).toBe(post(P('One'), quote, P('One')));
  await button(page, 'Undo').tap();
  await button(page, 'Undo').tap();
  expect(await html(page)).toBe(post(...before));
});

test.for(phones)('a held arrow offers the start or the end on %s', async (phone, { open }) => {
  const page = await open(phone);
  await start(page, ...['One', 'Two', 'Three', 'Four'].map(P));
  await page.getByText('Two').tap();
  await hold(page, button(page, 'Move block down from row 2 to row 3'));
  expect(await button(page, 'Move to top').count()).toBe(0);
  await button(page, 'Move to bottom').tap();
  await expect.poll(() => html(page)).toBe(post(...['One', 'Three', 'Four', 'Two'].map(P)));
  const spoken = page.locator('[aria-live=assertive]');
  expect(await spoken.textContent()).toBe('Paragraph Block. Row 4. Two');
});

test.for(phones)('a bar says where one is and leads out on %s', async (phone, { open }) => {
  const page = await open(phone);
  await start(page, P('One'), quote);
  const wayOut = button(page, 'Navigate Up');
  const gear = button(page, 'Open Settings');
  await page.getByRole('button', { name: 'Quote Block. Row 2' }).tap();
  await gear.waitFor();
  expect(await wayOut.count()).toBe(0);
  await page.getByText('Quoted').tap();
  await wayOut.tap();
  await wayOut.waitFor({ state: 'detached' });
  await page.getByText('Quote', { exact: true }).waitFor();
  await page.getByText('One').tap();
  await page.getByText('Quote', { exact: true }).waitFor({ state: 'detached' });
});

test.for(phones)('the bar leaves free what is written on %s', async (phone, { open }) => {
  const page = await open(phone);
  await start(page, ...Array.from({ length: 30 }, () => quote));
  const text = page.getByText('Quoted').nth(8);
  // Right at the end of the list where the bar comes.
  await text.evaluate((element, isAtTop) => element.scrollIntoView(isAtTop), phone === 'android');
  await text.tap({ force: true });
  await page.getByText('Quote', { exact: true }).waitFor();
  await text.tap({ force: true });
  /** Neither the text nor what stands under it. */
  const isFree = async () => {
    const bar = (await button(page, 'Navigate Up').boundingBox())!;
    const top = (await text.boundingBox())!.y;
    const controls = (await button(page, 'Open Block Actions Menu').boundingBox())!;
    return top >= bar.y + bar.height || controls.y + controls.height <= bar.y;
  };
  await expect.poll(isFree).toBe(true);
});

test('a group gives its place to its blocks, and comes back', async ({ open }) => {
  const page = await open('android');
  const group = block('group', `<div class="qz-block-group">${post(P('Two'), image)}</div>`);
  await start(page, P('One'), group, P('Three'));
  await page.getByRole('button', { name: 'Group Block. Row 2' }).tap();
  await button(page, 'Ungroup').tap();
  expect(await html(page)).toBe(post(P('One'), P('Two'), image, P('Three')));
  await button(page, 'Undo').tap();
  expect(await html(page)).toBe(post(P('One'), group, P('Three')));
});
