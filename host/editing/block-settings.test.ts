import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { phones, test } from '../testing';

/** The opening comment and tag of the sample post's second paragraph. */
const paragraph = async (page: Page) => {
  const { html } = await page.evaluate(() => host.content());
  return html.match(/<!-- qz:paragraph ([^\n]*)-->\n(<p[^>]*>)We came/)?.slice(1);
};

test.for(phones)(
  'each choice in the settings can be undone by itself on %s',
  async (phone, { open }) => {
    const page = await open(phone);
    await page.evaluate(() => host.start());
    const before = (await page.evaluate(() => host.content())).html;
    await page.getByText('We came for').click();
    await page.getByRole('button', { name: 'Open Settings' }).click();
    await page.getByText('Font Size').click();
    await page.getByText('Large', { exact: true }).click();
    await page.getByTestId('Increment').click();

    const large = ['{"fontSize":"large"} ', '<p class="has-large-font-size">'];
    const high = [
      '{"fontSize":"large","style":{"typography":{"lineHeight":1.6}}} ',
      '<p class="has-large-font-size" style="line-height:1.6">',
    ];
    await expect.poll(() => paragraph(page)).toEqual(high);
    await page.keyboard.press('Escape');
    const undo = page.getByRole('button', { name: 'Undo' });
    await undo.click();
    expect(await paragraph(page)).toEqual(large);
    await undo.click();
    expect((await page.evaluate(() => host.content())).html).toBe(before);
  },
);
