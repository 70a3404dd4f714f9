import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { phones, test } from '../testing';

const start = (page: Page, post: string) =>
  page.evaluate((initialData) => host.start({ initialData }), post);
const html = async (page: Page) => (await page.evaluate(() => host.content())).html;

async function undoAll(page: Page) {
  const undo = page.getByRole('button', { name: 'Undo' });
  while (await undo.isEnabled()) await undo.click();
}

test.for(phones)('the list of latest posts gets its settings on %s', async (phone, { open }) => {
  const page = await open(phone);
  const post = '<!-- qz:latest-posts /-->';
  await start(page, post);
  await page.getByText('CUSTOMIZE').click({ force: true });
  await page.getByRole('button', { name: 'Open Settings' }).waitFor();
  await page.getByText('CUSTOMIZE').click();

  const press = (text: string) => page.getByText(text, { exact: true }).click();
  const expectSaved = (settings: object) =>
    expect.poll(() => html(page)).toBe(`<!-- qz:latest-posts ${JSON.stringify(settings)} /-->`);
  await press('Show post content');
  await press('Only show excerpt');
  await expect.poll(() => page.getByText('Excerpt length (words)').count()).toBe(0);
  await press('Display featured image');
  await press('Align');
  await press('Align right');
  await press('Order by');
  await press('A → Z');
  const settings = {
    displayPostContent: true,
    displayPostContentRadio: 'full_post',
    order: 'asc',
    orderBy: 'title',
    displayFeaturedImage: true,
    featuredImageAlign: 'right',
  };
  await expectSaved(settings);

  await page.keyboard.press('Escape');
  await page.getByRole('button', { name: 'Undo' }).click();
  const { order, orderBy, ...before } = settings;
  await expectSaved(before);
  await undoAll(page);
  expect(await html(page)).toBe(post);
  const requests = await page.evaluate(
    () => host.calls.filter((call) => JSON.stringify(call).includes('/qz/v2/categories')).length,
  );
  expect(requests).toBe(1);
});

test.for(phones)(
  'the texts of a search form are written in place on %s',
  async (phone, { open }) => {
    const page = await open(phone);
    const post = '<!-- qz:search {"label":"Search","buttonText":"Search"} /-->';
    await start(page, post);
    const label = page.getByRole('textbox', { name: /^Search block label/ });
    const field = page.getByRole('textbox', { name: /^Search input field/ });
    const button = page.getByRole('textbox', { name: /^Search button/ });
    const write = async (text: typeof label, words: string) => {
      await text.click({ force: true });
      await expect.poll(() => text.evaluate((box) => box === document.activeElement)).toBe(true);
      await page.keyboard.press('End');
      await page.keyboard.type(words);
    };
    await write(label, ' here');
    await write(field, 'Words');
    await write(button, '!');
    await expect
      .poll(() => html(page))
      .toBe(
        '<!-- qz:search {"label":"Search here","placeholder":"Words","buttonText":"Search!"} /-->',
      );

    // A long text gets a line of its own.
    const top = async (text: typeof label) => (await text.boundingBox())!.y;
    expect(Math.abs((await top(button)) - (await top(field)))).toBeLessThan(20);
    await write(button, ' and find more than half a line holds in any font');
    await expect.poll(async () => (await top(button)) - (await top(field))).toBeGreaterThan(40);

    await page.getByRole('button', { name: 'Open Settings' }).click();
    await page.getByText('Button position').click();
    await page.getByText('No button').click();
    await expect.poll(() => html(page)).toContain('"buttonPosition":"no-button"');
    await expect.poll(() => page.getByText('Use icon button').count()).toBe(0);
    await page.keyboard.press('Escape');
    await undoAll(page);
    expect(await html(page)).toBe(post);
  },
);
