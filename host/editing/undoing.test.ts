/*
 * Steps are made by typing, adding and moving blocks, then taken back and repeated with the
 * buttons. Besides the stored post, the tests look at what the person is left with: the focus, the
 * keyboard, the place of the button and what is in sight. A wrong focus is often found by typing
 * on without touching anything, as the text then lands elsewhere.
 */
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
      // The button is measured once and then touched by its place, as a finger would do that
      // doesn't look again. The loop ends when the button is disabled, which means that no step is
      // left.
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
    // The keyboard was hidden just before, and redoing text mustn't open it again, even though the
    // steps lead through paragraphs.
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
  // The first takes back the typing, the second the paragraph itself, and with it the place where
  // the caret was.
  await press('Undo', 'Undo');
  expect(await html()).toBe(stored);
  const focused = () => page.evaluate(() => document.activeElement!.ariaLabel);
  await expect.poll(focused).toBe(text);
  expect(await isKeyboardOpen(page)).toBe(true);
});

test('a typed separator goes in one step with the paragraph below it', async ({ open }) => {
  const { page, html, press } = await open('ios', p('--'));
  await page.getByText('--').tap();
  await page.keyboard.press('End');
  await page.keyboard.type('-');
  await page.keyboard.press('Enter');
  await expect.poll(html).toContain(post('<!-- /qz:separator -->', p()));
  await press('Undo');
  // A single undo removes both the separator and the empty paragraph, but keeps the third dash,
  // which was typed before Enter.
  await expect.poll(html).toBe(p('---'));
});

test('whoever redoes a caption goes on in it', async ({ open }) => {
  const editor = await open('ios', p('One'));
  const { page, html, press } = editor;
  await page.getByText('One').tap();
  await addBlock(editor, 'Image');
  await press('Corvana Media Library', 'The lighthouse');
  // The picture has to be in the post before its caption is touched, so that its steps come first
  // in the history.
  await expect.poll(html).toContain('size=large');
  const caption = page.getByLabel('Image caption');
  await caption.tap();
  await page.keyboard.type('Two');
  await press('Undo', 'Undo');
  await expect.poll(() => caption.count()).toBe(0);
  await press('Redo', 'Redo');
  await expect.poll(html).toContain('>Two<');
  // Typed without touching the caption again: it gets there only if redoing has brought the focus
  // back.
  await page.keyboard.type('!');
  await expect.poll(html).toContain('>Two!<');
});

test.for(phones)('what is undone out of sight is shown on %s', async (phone, { open }) => {
  const long = Array.from({ length: 30 }, (_, index) => p(`Text ${index}`));
  const { page, button, press } = await open(phone, post(p('One'), ...long));
  const text = page.getByRole('textbox').filter({ hasText: 'One' });
  await text.tap();
  await page.keyboard.type('1');
  // "One" opens the post, so scrolling down can hide it only above the upper edge, and a look at
  // that edge is enough.
  const isSeen = async () => (await text.boundingBox())!.y > 0;
  for (const step of ['Undo', 'Redo']) {
    // The caret comes into sight first; whoever scrolls away after that is left alone.
    await findResting(button('Open Block Actions Menu'));
    await page.getByText('Text 12').evaluate((text) => text.scrollIntoView());
    await expect.poll(isSeen).toBe(false);
    await press(step);
    await expect.poll(isSeen).toBe(true);
  }
});
