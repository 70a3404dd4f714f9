import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { phones, test } from '../testing';

const button = (text: string, width?: number) =>
  `<!-- qz:button${width ? ` {"width":${width}}` : ''} -->
<div class="qz-block-button${width ? ` has-custom-width qz-block-button__width-${width}` : ''}"><a class="qz-block-button__link qz-element-button">${text}</a></div>
<!-- /qz:button -->`;
const row = (...inner: string[]) =>
  `<!-- qz:buttons -->\n<div class="qz-block-buttons">${inner.join('\n\n')}</div>\n<!-- /qz:buttons -->`;

const content = (page: Page) => page.evaluate(() => host.content());
const html = async (page: Page) => (await content(page)).html;

/** A tap for the row, and one for the button. */
async function select(page: Page, text: string) {
  await page.getByText(text, { exact: true }).click({ force: true });
  await page
    .getByRole('button', { name: 'Navigate Up' })
    .or(page.getByText(text))
    .first()
    .waitFor();
  await page.getByText(text, { exact: true }).click({ force: true });
  await page.getByRole('button', { name: 'Edit link' }).waitFor();
}

test.for(phones)('buttons are written, added and taken away on %s', async (phone, { open }) => {
  const page = await open(phone);
  const post = row(button('One', 50), button('Two', 50));
  await page.evaluate((initialData) => host.start({ initialData }), post);
  expect(await content(page)).toMatchObject({ html: post, changed: false });
  const topOf = async (text: string) => (await page.getByText(text).boundingBox())!.y;
  expect(await topOf('One')).toBe(await topOf('Two'));

  await select(page, 'Two');
  await page.keyboard.press('End');
  await page.keyboard.type('!');
  // Quick taps add one.
  const add = page.getByLabel('block-list').getByRole('button', { name: 'Add block' });
  await add.dblclick();
  await expect
    .poll(() => html(page))
    .toBe(row(button('One', 50), button('Two!', 50), '<!-- qz:button /-->'));
  await page.keyboard.type('Three');
  await expect
    .poll(() => html(page))
    .toBe(row(button('One', 50), button('Two!', 50), button('Three')));

  const undo = page.getByRole('button', { name: 'Undo' });
  while (await undo.isEnabled()) await undo.click();
  expect(await html(page)).toBe(post);
});

test('the only button takes its row along, and an address makes it a link', async ({ open }) => {
  const page = await open('ios');
  await page.evaluate((initialData) => host.start({ initialData }), row(button('Go')));
  await select(page, 'Go');
  await page.getByRole('button', { name: 'Edit link' }).click();
  await page.getByText('Link to').click();
  await page.keyboard.type('corvana.example');
  await page.keyboard.press('Enter');
  await page.getByText('Open in new tab').waitFor();
  await page.keyboard.press('Escape');
  await expect.poll(() => html(page)).toContain('href="http://corvana.example">Go</a>');

  await page.getByRole('button', { name: 'Edit link' }).click();
  await page.getByText('Remove link').click();
  await expect.poll(() => html(page)).toBe(row(button('Go')));
  await select(page, 'Go');
  await page.keyboard.press('End');
  for (let letter = 0; letter < 3; letter++) await page.keyboard.press('Backspace');
  await expect
    .poll(() => html(page))
    .toBe('<!-- qz:paragraph -->\n<p></p>\n<!-- /qz:paragraph -->');
});

test('a button stands out from a group of another colour', async ({ open }) => {
  const page = await open('ios');
  const group = `<!-- qz:group {"style":{"color":{"background":"#ecd9b0"}}} -->
<div class="qz-block-group has-background" style="background-color:#ecd9b0">${row(button('Go'))}</div>
<!-- /qz:group -->`;
  await page.evaluate((initialData) => host.start({ initialData }), group);
  const findGround = (text: Element) => {
    for (let at: Element | null = text; at; at = at.parentElement) {
      const { backgroundColor } = getComputedStyle(at);
      if (backgroundColor !== 'rgba(0, 0, 0, 0)') return backgroundColor;
    }
  };
  expect(await page.getByText('Go', { exact: true }).evaluate(findGround)).toBe('rgb(89, 89, 89)');
});
