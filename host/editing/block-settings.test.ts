/*
 * Changes a block through its settings and compares the saved markup, as exact text, with markup
 * built by the same helpers that made the starting post. Edits reach the markup with a delay, so
 * the tests poll it before they go on; an Undo pressed too early would meet an unfinished change.
 * Most tests follow one path: open the editor, click into the text, open the settings, change a
 * field, read the result. The last two look at the screen instead, at where a field rests and
 * whether the sheet goes away.
 */
import { expect } from 'vitest';
import { theme } from '../site/theme';
import { block, heading, p, phones, post, test } from '../testing';
import { findResting } from '../testing/hold';

test.for(phones)(
  'each choice in the settings can be undone by itself on %s',
  async (phone, { open }) => {
    const before = post(p('One'), p('Two'));
    const { page, html, press } = await open(phone, before, theme);
    await page.getByText('Two').click();
    await press('Open Settings');
    await page.getByText('Font Size').click();
    await page.getByText('Large', { exact: true }).click();
    await page.getByRole('textbox', { name: 'Line Height' }).fill('2');
    // One step adds 0.1 to the 2 just filled in, so the markup ends at 2.1. That makes three
    // changes in a row: the size, the height 2 and the height 2.1.
    await page.getByTestId('Increment').tap();

    const large = block('paragraph', '<p class="has-large-font-size">Two</p>', {
      fontSize: 'large',
    });
    const high = (lineHeight: number) =>
      block(
        'paragraph',
        `<p class="has-large-font-size" style="line-height:${lineHeight}">Two</p>`,
        { fontSize: 'large', style: { typography: { lineHeight } } },
      );
    // From here the changes come off in reverse: 2.1, then 2, then no height but still the large
    // size, then the untouched post. If two of them shared a step, one of these stations would be
    // skipped.
    await expect.poll(html).toBe(post(p('One'), high(2.1)));
    await page.keyboard.press('Escape');
    await press('Undo');
    await expect.poll(html).toBe(post(p('One'), high(2)));
    await press('Undo');
    await expect.poll(html).toBe(post(p('One'), large));
    await press('Undo');
    await expect.poll(html).toBe(before);
  },
);

test('a line height can be taken off again', async ({ open }) => {
  const high = block('paragraph', '<p style="line-height:2">One</p>', {
    style: { typography: { lineHeight: 2 } },
  });
  const { page, html, press } = await open('ios', high, theme);
  await page.getByText('One').click();
  await press('Open Settings');
  // Emptying the field has to remove the style attribute and the block's `style` data too, because
  // the result is compared with a plain paragraph.
  await page.getByRole('textbox', { name: 'Line Height' }).fill('');
  await expect.poll(html).toBe(p('One'));
});

test('the caret stays where an anchor has a dash for a typed blank', async ({ open }) => {
  const { page, html, press, waitForCaret } = await open('ios', heading('One'));
  await page.getByText('One').click();
  await press('Open Settings');
  await page.getByText('HTML anchor').click();
  await waitForCaret();
  await page.keyboard.type('high');
  await page.keyboard.press('Home');
  // Typed in front of "high", the value grows as "ahigh", "a-high", "a-bhigh", "a-b-high". If the
  // caret jumped to the end when a blank turned into a dash, the b would land behind "high".
  await page.keyboard.type('a b ');
  await expect.poll(html).toContain('id="a-b-high"');
});

test('a list begins with a whole number, whatever is typed after it', async ({ open }) => {
  // Without a start the tag gets no attribute at all, which is the state before anything is typed.
  const list = (start?: number) =>
    block(
      'list',
      `<ol${start ? ` start="${start}"` : ''}>${block('list-item', '<li>One</li>')}</ol>`,
      {
        ordered: true,
        start,
      },
    );
  const { page, html, press, waitForCaret } = await open('android', list());
  await page.getByText('One').click({ force: true });
  await press('Open Settings');
  await page.getByText('Start value').click();
  await waitForCaret();
  // The keys come one at a time. The result must be 7: rounding would give 8, and merely dropping
  // the dot would give 79.
  await page.keyboard.type('7.9');
  await expect.poll(html).toBe(list(7));
});

test.for(phones)('a number is typed above the keyboard on %s', async (phone, { open }) => {
  const { page, press } = await open(phone, p('One'), theme);
  await page.setViewportSize({ width: 320, height: 568 });
  await page.getByText('One').click();
  await press('Open Settings');
  const field = page.getByRole('textbox', { name: 'Line Height' });
  await field.scrollIntoViewIfNeeded();
  await findResting(field);
  await field.tap({ force: true });
  const keyboard = page.locator('.keyboard');
  await keyboard.waitFor();
  await findResting(keyboard);
  const [, middle] = await findResting(field);
  // The middle of the field has to be more than 12 pixels above the upper edge of the keyboard.
  // Both were measured after they came to rest, since a position read during the movement would
  // prove nothing.
  expect(middle).toBeLessThan((await keyboard.boundingBox())!.y - 12);
});

test('settings close with their block, and with the view of the post', async ({ open }) => {
  const { page, press, button } = await open('ios', p('One'));
  const row = button('Text, Default');
  await page.getByText('One').click();
  await press('Open Settings');
  await row.waitFor();
  // New content from the host replaces the paragraph whose settings are open, so the sheet has
  // lost its block.
  await page.evaluate((html) => host.emit('updateHtml', { html }), p('New'));
  await row.waitFor({ state: 'detached' });

  await page.getByText('New').click();
  await press('Open Settings');
  await findResting(row);
  await page.evaluate(() => host.emit('toggleHTMLMode'));
  await row.waitFor({ state: 'detached' });
  await page.evaluate(() => host.emit('toggleHTMLMode'));
  await page.getByText('New').waitFor();
  // A count of zero would pass at once, even if the sheet came back a moment later. The pause
  // gives it time to show up.
  await page.waitForTimeout(500);
  expect(await page.getByTestId('block-settings-modal').count()).toBe(0);
});
