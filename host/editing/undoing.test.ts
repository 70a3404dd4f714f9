import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { p, phones, post, test } from '../testing';
import { addBlock } from '../testing/add-block';
import { findResting } from '../testing/hold';

const isKeyboardOpen = (page: Page) =>
  page.locator('.keyboard').evaluate((keyboard: HTMLElement) => keyboard.dataset.open === 'true');

test.for(phones)(
  'whoever undoes or redoes finds the button and the keyboard where they were on %s',
  async (phone, { open }) => {
    const editor = await open(phone, post(p('One'), p('Two')));
    const { page, html, button, press } = editor;
    const before = await html();
    await page.getByText('One').tap();
    await page.keyboard.type('1');
    // What has no text closes the keyboard.
    await addBlock(editor, 'Separator');
    await page.getByText('Two').tap();
    await page.keyboard.type('2');
    await press(/^Move block up/);
    const after = await html();

    async function goAllTheWay(name: 'Undo' | 'Redo', withKeyboard: boolean) {
      const place = await findResting(button(name));
      while (await button(name).isEnabled()) {
        await page.touchscreen.tap(...place);
        await page.waitForTimeout(300);
        expect(await isKeyboardOpen(page)).toBe(withKeyboard);
        expect(await findResting(button(name))).toEqual(place);
      }
    }
    await goAllTheWay('Undo', true);
    expect(await html()).toBe(before);
    await press('Hide keyboard');
    await goAllTheWay('Redo', false);
    expect(await html()).toBe(after);
  },
);

test.for([
  ['the text before', p('One'), 'Paragraph'],
  ['the title', '', 'Post title. A post'],
])('whoever undoes a new paragraph goes on in %s', async ([, stored, text], { open }) => {
  const { page, html, press } = await open('ios', stored, { initialTitle: 'A post' });
  // Nothing is selected that an undo could lead back to.
  await press('Add paragraph block');
  await page.keyboard.type('Two');
  await press('Undo', 'Undo');
  expect(await html()).toBe(stored);
  const focused = () => page.evaluate(() => document.activeElement!.ariaLabel);
  await expect.poll(focused).toBe(text);
  expect(await isKeyboardOpen(page)).toBe(true);
});
