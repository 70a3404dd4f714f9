import { expect } from 'vitest';
import { p, phones, test } from '../testing';
import { leaveSheet } from '../testing/sheet';

const stored = '<mark class="has-inline-color has-pale-pink-color">two</mark>';

test.for(phones)('a word is coloured, and the next one typed, on %s', async (phone, { open }) => {
  const before = p(`One ${stored}`);
  const editor = await open(phone, before);
  const { page, content, html, button, press, waitForCaret } = editor;
  expect(await content()).toMatchObject({ html: before, changed: false });
  const colorOf = (text: string) =>
    page.getByText(text, { exact: true }).evaluate((element) => getComputedStyle(element).color);
  expect(await colorOf('two')).toBe('rgb(247, 141, 167)');

  async function choose(color: string) {
    await press('Text color', color);
    await leaveSheet(button(color));
    await waitForCaret();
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
  // It goes on following the theme.
  const two = stored.replace('class', 'style="background-color:rgba(0, 0, 0, 0)" class');
  const red = mark('One', 'vivid-red', '#cf2e2e');
  await expect.poll(html).toBe(p(`${red} ${two}${mark(' three', 'vivid-purple', '#9b51e0')}`));
  await editor.undoAll();
  expect(await html()).toBe(before);
});
