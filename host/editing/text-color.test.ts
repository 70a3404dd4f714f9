import { expect } from 'vitest';
import { phones, test } from '../testing';

const paragraph = (html: string) => `<!-- qz:paragraph -->\n<p>${html}</p>\n<!-- /qz:paragraph -->`;
const stored = '<mark class="has-inline-color has-pale-pink-color">two</mark>';

test.for(phones)('a word is coloured, and the next one typed, on %s', async (phone, { open }) => {
  const page = await open(phone);
  const content = () => page.evaluate(() => host.content());
  const post = paragraph(`One ${stored}`);
  await page.evaluate((initialData) => host.start({ initialData }), post);
  expect(await content()).toMatchObject({ html: post, changed: false });
  const colorOf = (text: string) =>
    page.getByText(text, { exact: true }).evaluate((element) => getComputedStyle(element).color);
  expect(await colorOf('two')).toBe('rgb(247, 141, 167)');

  async function choose(color: string) {
    await page.getByRole('button', { name: 'Text color' }).click();
    await page.getByRole('button', { name: color }).click();
    await page.keyboard.press('Escape');
    await page.getByRole('button', { name: color }).waitFor({ state: 'detached' });
  }
  await page.getByText('One').click();
  await page.keyboard.press('Home');
  for (let letter = 0; letter < 3; letter++) await page.keyboard.press('Shift+ArrowRight');
  await choose('Vivid red');
  await page.keyboard.press('End');
  await page.keyboard.type(' ');
  await choose('Vivid purple');
  await page.keyboard.type('three');
  const mark = (text: string, slug: string, color: string) =>
    `<mark style="background-color:rgba(0, 0, 0, 0);color:${color}" class="has-inline-color has-${slug}-color">${text}</mark>`;
  const two = stored.replace(
    'class',
    'style="color:#f78da7;background-color:rgba(0, 0, 0, 0)" class',
  );
  const red = mark('One', 'vivid-red', '#cf2e2e');
  await expect
    .poll(async () => (await content()).html)
    .toBe(paragraph(`${red} ${two}${mark(' three', 'vivid-purple', '#9b51e0')}`));

  const undo = page.getByRole('button', { name: 'Undo' });
  while (await undo.isEnabled()) await undo.click();
  expect((await content()).html).toBe(post);
});
