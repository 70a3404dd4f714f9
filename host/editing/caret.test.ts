import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { phones, test } from '../testing';

const P = (text: string) => `<!-- qz:paragraph -->\n<p>${text}</p>\n<!-- /qz:paragraph -->`;
const li = (text: string) => `<!-- qz:list-item -->\n<li>${text}</li>\n<!-- /qz:list-item -->`;
const ul = (...items: readonly string[]) =>
  `<!-- qz:list -->\n<ul>${items.join('\n\n')}</ul>\n<!-- /qz:list -->`;

const focusTitle = (page: Page) => page.evaluate(() => host.emit('setFocusOnTitle'));
const undo = (page: Page) => page.getByRole('button', { name: 'Undo' }).click();

async function touchTitle(page: Page) {
  await page.getByRole('textbox', { name: /^Post title/ }).click();
  await page.keyboard.press('End');
}

/** What the editor puts in goes to the caret that it knows; keys go to the one on the screen. */
async function paste(page: Page, text: string) {
  await page.evaluate((text) => navigator.clipboard.writeText(text), text);
  await page.keyboard.press('Control+V');
}

type Case = readonly [
  name: string,
  act: (page: Page) => Promise<unknown>,
  title: string,
  html: string,
];

const cases: readonly Case[] = [
  [
    'the host gives the focus back to the title',
    async (page) => {
      await touchTitle(page);
      await page.keyboard.type('!');
      await page.getByText('One').click();
      await focusTitle(page);
      await paste(page, '?');
    },
    'Title!?',
    P('One'),
  ],
  [
    'a letter of the title comes back',
    async (page) => {
      await focusTitle(page);
      await page.keyboard.press('Backspace');
      await undo(page);
      await paste(page, '?');
    },
    'Title?',
    P('One'),
  ],
  [
    'a letter of the title comes back while the caret is elsewhere',
    async (page) => {
      await touchTitle(page);
      await page.keyboard.press('Backspace');
      await page.getByText('One').click();
      await undo(page);
      await touchTitle(page);
      await paste(page, '?');
    },
    'Title?',
    P('One'),
  ],
];

for (const phone of phones)
  test.for(cases)(`the caret on the screen counts when %s on ${phone}`, async (c, { open }) => {
    const [, act, title, html] = c;
    const page = await open(phone);
    const initialData = P('One');
    await page.evaluate((props) => host.start(props), { initialTitle: 'Title', initialData });
    await act(page);
    await expect.poll(() => page.evaluate(() => host.content())).toMatchObject({ title, html });
  });

test.for(phones)(
  'a selection that Undo shows is the one that counts on %s',
  async (phone, { open }) => {
    const page = await open(phone);
    const initialData = `${ul(li('One'))}\n\n${P('Two')}`;
    await page.evaluate((initialData) => host.start({ initialData }), initialData);
    const item = page.getByText('One');
    await item.click({ force: true });
    await item.click();
    await page.keyboard.press('Home');
    await page.keyboard.press('Enter');
    await page.keyboard.press('Shift+ArrowRight');
    await page.getByText('Two').click();
    await undo(page);
    const selected = await page.evaluate(() => getSelection()!.toString());
    await page.keyboard.press('Enter');
    await expect
      .poll(async () => (await page.evaluate(() => host.content())).html)
      .toBe(`${ul(li(''), li('One'.slice(selected.length)))}\n\n${P('Two')}`);
  },
);
