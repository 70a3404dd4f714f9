import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { Phone } from '@/platform/device';
import { phones, test } from '../testing';
import { findBarriers } from '../testing/barriers';

const P = (html: string) => `<!-- qz:paragraph -->\n<p>${html}</p>\n<!-- /qz:paragraph -->`;
const getHTML = async (page: Page) => (await page.evaluate(() => host.content())).html;
const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).click();

/** Opens a paragraph of three words with the middle one selected. */
async function openWithWord(open: (phone: Phone) => Promise<Page>, phone: Phone, word: string) {
  const page = await open(phone);
  await page.evaluate(() => navigator.clipboard.writeText(''));
  await page.evaluate((initialData) => host.start({ initialData }), P(`One ${word} three`));
  await page.getByText(`One ${word}`).click();
  await page.keyboard.press('Home');
  for (const _ of 'One ') await page.keyboard.press('ArrowRight');
  for (const _ of word) await page.keyboard.press('Shift+ArrowRight');
  return page;
}

test.for(phones)(
  'a word links to a page that the site has found on %s',
  async (phone, { open }) => {
    const page = await openWithWord(open, phone, 'two');
    // The answer for a word that has changed since comes last.
    await page.evaluate(() =>
      host.answer('fetchRequest', async (path) => {
        const search = new URLSearchParams(path.split('?')[1]).get('search');
        await new Promise((resolve) => setTimeout(resolve, search === 'ti' ? 1500 : 100));
        const url = `https://example.org/${search}`;
        return JSON.stringify([{ id: 1, title: `About ${search}`, url, type: 'post' }]);
      }),
    );
    await press(page, 'Link');
    await press(page, /^Link to/);
    const field = page.getByRole('textbox', { name: 'Link to' });
    await field.fill('ti');
    const asked = () =>
      page.evaluate(() => host.calls.filter(({ name }) => name === 'fetchRequest').length);
    await expect.poll(asked).toBe(1);
    await page.evaluate(() => {
      for (const letter of 'des') document.execCommand('insertText', false, letter);
    });
    await page.getByText('About tides').waitFor();
    expect(await findBarriers(page)).toEqual([]);
    await page.waitForTimeout(1500);
    expect(await page.getByText('About ti', { exact: true }).count()).toBe(0);
    expect(await asked()).toBe(2);
    await page.getByText('About tides').click();

    await page.getByText('Open in new tab').click();
    await page.keyboard.press('Escape');
    await page.getByText('Open in new tab').waitFor({ state: 'hidden' });
    await page.keyboard.type('!');
    const href = 'href="https://example.org/tides"';
    const link = `One <a ${href} target="_blank" rel="noreferrer noopener">two</a>`;
    await expect.poll(() => getHTML(page)).toBe(P(`${link}! three`));
    for (const before of [`${link} three`, `One <a ${href}>two</a> three`, 'One two three']) {
      await press(page, 'Undo');
      await expect.poll(() => getHTML(page)).toBe(P(before));
    }
  },
);

test.for(phones)('a selected address becomes a link at once on %s', async (phone, { open }) => {
  const url = 'https://a.org/b';
  const page = await openWithWord(open, phone, url);
  await press(page, 'Link');
  await page.keyboard.type('!');
  await expect.poll(() => getHTML(page)).toBe(P(`One <a href="${url}">${url}</a>! three`));

  await page.keyboard.press('ArrowLeft');
  await page.keyboard.press('ArrowLeft');
  await press(page, 'Link');
  await page.getByText('Remove link').click();
  await expect.poll(() => getHTML(page)).toBe(P(`One ${url}! three`));
});

test('a link needs an address', async ({ open }) => {
  const page = await openWithWord(open, 'android', 'two');
  await press(page, 'Link');
  await page.getByText('Link text').click();
  await page.getByRole('textbox', { name: 'Link text' }).fill('2');
  await page.keyboard.press('Enter');
  await page.getByText('Link text').waitFor({ state: 'hidden' });
  expect(await page.evaluate(() => host.content())).toMatchObject({
    html: P('One two three'),
    changed: false,
  });
});

test.for(phones)(
  'a picture links to its file, its page or an address on %s',
  async (phone, { open }) => {
    const page = await open(phone);
    const image = `<!-- qz:image {"id":11} -->
<figure class="qz-block-image"><img src="https://a.org/a.jpg" alt="" class="qz-image-11"/></figure>
<!-- /qz:image -->`;
    await page.evaluate((initialData) => host.start({ initialData }), image);
    await press(page, /^Image Block/);
    await press(page, 'Open Settings');
    const expectLink = (destination: string, href: string) =>
      expect
        .poll(() => getHTML(page))
        .toMatch(new RegExp(`"linkDestination":"${destination}".*<a href="${href}"><img`, 's'));
    const choose = async (name: RegExp) => {
      await press(page, /^Link to/);
      await press(page, name);
    };
    await choose(/^Media File/);
    await expectLink('media', 'https://a.org/a.jpg');
    await choose(/^Attachment Page/);
    await expectLink('attachment', 'http[^"]+\\?attachment=11');
    await choose(/^Custom URL/);
    await page.getByRole('textbox', { name: 'Link to' }).fill('https://b.org');
    await page.keyboard.press('Enter');
    await expectLink('custom', 'https://b.org');
    await choose(/^None/);
    await expect.poll(() => getHTML(page)).toMatch(/"linkDestination":"none".*<figure[^>]*><img/s);
  },
);
