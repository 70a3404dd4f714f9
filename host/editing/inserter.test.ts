import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { HostProps } from '@/startup';
import { phones, test } from '../testing';
import { hold } from '../testing/hold';

const start = (page: Page, props: HostProps) => page.evaluate((props) => host.start(props), props);
const html = async (page: Page) => (await page.evaluate(() => host.content())).html;
const P = (text: string) => `<!-- qz:paragraph -->\n<p>${text}</p>\n<!-- /qz:paragraph -->`;
const heading = (text: string) =>
  `<!-- qz:heading -->\n<h2 class="qz-block-heading">${text}</h2>\n<!-- /qz:heading -->`;

const add = (page: Page) => page.getByRole('button', { name: 'Add block' });
const tile = (page: Page, name: string) =>
  page.getByRole('button', { name: `${name} block`, exact: true });

test.for(phones)('a person builds a post from blocks on %s', async (phone, { open }) => {
  const page = await open(phone);
  await start(page, { initialTitle: 'T', initialData: '' });
  await add(page).click();
  await tile(page, 'Heading').click();
  await page.keyboard.type('One');
  await page.keyboard.press('Enter');

  // The empty text gives its place, and only to a block that is chosen.
  await add(page).click();
  await tile(page, 'List').waitFor();
  expect(await html(page)).toBe([heading('One'), P('')].join('\n\n'));
  await page.keyboard.press('Escape');
  await tile(page, 'List').waitFor({ state: 'detached' });
  expect(await html(page)).toBe([heading('One'), P('')].join('\n\n'));
  await add(page).click();
  await page.getByRole('textbox', { name: 'Search blocks' }).click();
  await page.keyboard.type('/head');
  await expect.poll(() => tile(page, 'Paragraph').count()).toBe(0);
  await tile(page, 'Heading').click();
  await page.keyboard.type('Two');
  await expect.poll(() => html(page)).toBe([heading('One'), heading('Two')].join('\n\n'));

  await page.getByRole('button', { name: 'Undo' }).click();
  await page.getByRole('button', { name: 'Undo' }).click();
  expect(await html(page)).toBe([heading('One'), P('')].join('\n\n'));
});

test.for(phones)('a held button asks where the block goes on %s', async (phone, { open }) => {
  const page = await open(phone);
  await start(page, { initialData: [P('One'), P('Two')].join('\n\n') });
  await page.getByText('Two').click();
  await hold(page, add(page));
  await page.getByText('Add To Beginning').click();
  await tile(page, 'Heading').click();
  await page.keyboard.type('Zero');
  await expect.poll(() => html(page)).toBe([heading('Zero'), P('One'), P('Two')].join('\n\n'));
});

test('new types lose their mark when the list has been seen', async ({ open }) => {
  const page = await open('android');
  await page.evaluate(() =>
    host.answer('requestBlockTypeImpressions', (callback) => callback({ 'core/list': 2 })),
  );
  await start(page, { initialData: P('One') });
  await add(page).click();
  await page.getByRole('button', { name: 'List block, newly available' }).waitFor();
  await page.keyboard.press('Escape');
  const sent = () =>
    page.evaluate(
      () => host.calls.findLast(({ name }) => name === 'setBlockTypeImpressions')?.args,
    );
  await expect.poll(sent).toEqual([{ 'core/list': 1 }]);
});
