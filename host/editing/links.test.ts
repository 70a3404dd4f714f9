import { expect } from 'vitest';
import { block, type Editor, p, phones, post, test } from '../testing';
import { findBarriers } from '../testing/barriers';
import { findResting } from '../testing/hold';

/** Selects the word behind "One". */
async function select({ page }: Editor, word: string) {
  await page.getByText(`One ${word}`).click();
  await page.keyboard.press('Home');
  for (const _ of 'One ') await page.keyboard.press('ArrowRight');
  for (const _ of word) await page.keyboard.press('Shift+ArrowRight');
}

test.for(phones)(
  'a word links to a page that the site has found on %s',
  async (phone, { open }) => {
    const editor = await open(phone, p('One two three'));
    const { page, html, press, waitForCaret } = editor;
    await select(editor, 'two');
    // The answer for a word that has changed since comes last.
    await page.evaluate(() =>
      host.answer('fetchRequest', async (path) => {
        const search = new URLSearchParams(path.split('?')[1]).get('search');
        await new Promise((resolve) => setTimeout(resolve, search === 'ti' ? 1500 : 100));
        const url = `https://example.org/${search}`;
        return JSON.stringify([{ id: 1, title: `About ${search}`, url, type: 'post' }]);
      }),
    );
    await press('Link');
    await press(/^Link to/);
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
    await waitForCaret();
    await page.keyboard.type('!');
    const href = 'href="https://example.org/tides"';
    const link = `One <a ${href} target="_blank" rel="noreferrer noopener">two</a>`;
    await expect.poll(html).toBe(p(`${link}! three`));
    for (const before of [`${link} three`, `One <a ${href}>two</a> three`, 'One two three']) {
      await press('Undo');
      await expect.poll(html).toBe(p(before));
    }
  },
);

test.for(phones)('a selected address becomes a link at once on %s', async (phone, { open }) => {
  const url = 'https://a.org/b';
  const editor = await open(phone, p(`One ${url} three`));
  const { page, html, press } = editor;
  await select(editor, url);
  await press('Link');
  await page.keyboard.type('!');
  await expect.poll(html).toBe(p(`One <a href="${url}">${url}</a>! three`));

  await page.keyboard.press('ArrowLeft');
  await page.keyboard.press('ArrowLeft');
  await press('Link');
  await page.getByText('Remove link').click();
  await expect.poll(html).toBe(p(`One ${url}! three`));
});

test.for(phones)(
  'a copied address is no link before somebody takes it on %s',
  async (phone, { open }) => {
    const editor = await open(phone, p('One two three'));
    const { page, content, html, press, button } = editor;
    const row = button(/^Link to/);
    const field = page.getByRole('textbox', { name: 'Link to' });
    const warning = page.getByTestId('navigation-screen-linkSettings').getByText(/^Warning/);
    async function leave() {
      await findResting(row);
      await page.keyboard.press('Escape');
      await row.waitFor({ state: 'hidden' });
    }
    await select(editor, 'two');
    await page.evaluate(() => navigator.clipboard.writeText('https://a.org/copied'));
    await press('Link', /^Link to/);
    await page.getByText('From clipboard').waitFor();
    expect(await field.inputValue()).toBe('');
    await press('Go back');
    await field.waitFor({ state: 'detached' });
    await leave();
    expect((await content()).changed).toBe(false);

    // Text that came with an address goes with it.
    await editor.waitForCaret();
    await page.keyboard.press('End');
    await press('Link');
    async function link(address: string) {
      await press(/^Link to/);
      await field.fill(address);
      await field.press('Enter');
      await field.waitFor({ state: 'detached' });
    }
    await link('http:/b.org');
    await warning.waitFor();
    await link('https://b.org');
    await warning.waitFor({ state: 'detached' });
    await leave();
    await expect.poll(html).toBe(p('One two three<a href="https://b.org">https://b.org</a>'));
  },
);

test('a search without a network says so, and what still works', async ({ open }) => {
  const { page, press } = await open('ios', p('One'));
  await page.evaluate(() => host.answer('fetchRequest', () => Promise.reject(new Error('gone'))));
  await page.getByText('One').tap();
  await press('Link', /^Link to/);
  await page.getByRole('textbox', { name: 'Link to' }).fill('tides');
  await page.getByText(/offline.*whole address/).waitFor();
});

test('a link needs an address', async ({ open }) => {
  const editor = await open('android', p('One two three'));
  const { page, content, press } = editor;
  await select(editor, 'two');
  await press('Link');
  await page.getByText('Link text').click();
  await page.getByRole('textbox', { name: 'Link text' }).fill('2');
  await page.keyboard.press('Enter');
  await page.getByText('Link text').waitFor({ state: 'hidden' });
  expect(await content()).toMatchObject({ html: p('One two three'), changed: false });
});

test.for(phones)(
  'a picture links to its file, its page or an address on %s',
  async (phone, { open }) => {
    const image = block(
      'image',
      '<figure class="qz-block-image"><img src="https://a.org/a.jpg" alt="" class="qz-image-11"/></figure>',
      { id: 11 },
    );
    const { page, html, press, button } = await open(phone, image);
    await press(/^Image Block/, 'Open Settings');
    const expectLink = (destination: string, href: string) =>
      expect
        .poll(html)
        .toMatch(new RegExp(`"linkDestination":"${destination}".*<a href="${href}"><img`, 's'));
    async function choose(name: RegExp) {
      await press(/^Link to/);
      await findResting(button(name));
      await press(name);
    }
    await choose(/^Media File/);
    await expectLink('media', 'https://a.org/a.jpg');
    await choose(/^Attachment Page/);
    await expectLink('attachment', 'http[^"]+\\?attachment=11');
    await choose(/^Custom URL/);
    await page.getByRole('textbox', { name: 'Link to' }).fill('https://b.org');
    await page.keyboard.press('Enter');
    await expectLink('custom', 'https://b.org');
    await choose(/^None/);
    await expect.poll(html).toMatch(/"linkDestination":"none".*<figure[^>]*><img/s);
  },
);

test('the name of a file leads to its page, by a sheet that has nothing else', async ({ open }) => {
  const url = 'https://a.org/a.pdf';
  const file = block('file', `<div class="qz-block-file"><a href="${url}">Tides</a></div>`, {
    id: 11,
    href: url,
    showDownloadButton: false,
  });
  const { page, html, press, button } = await open('android', file);
  await press(/^File Block/, 'Link To');
  await findResting(button(/^Link to/));
  expect(await page.getByText('Color', { exact: true }).count()).toBe(0);
  await press(/^Link to/, 'Attachment page');
  await expect.poll(html).toMatch(/<a href="http[^"]+\?attachment=11">Tides/);
});

test('one sees above the settings of a link where it is', async ({ open }) => {
  const texts = Array.from({ length: 12 }, () => p('One'));
  const { page, press, button } = await open('ios', post(...texts, p('Two')));
  const text = page.getByText('Two');
  await text.tap();
  await press('Link');
  await press(/^Link to/);
  await page.getByRole('textbox', { name: 'Link to' }).fill('example.org');
  await page.keyboard.press('Enter');
  const [, y] = await findResting(button('Remove link'));
  // Three settings stand above that.
  await expect.poll(async () => (await findResting(text))[1]).toBeLessThan(y - 200);
});

test('a linked text stays where it is, wherever its sheets were touched', async ({ open }) => {
  const editor = await open('ios', post(p('One two'), ...Array(30).fill(p('More'))));
  const { page, press, waitForCaret } = editor;
  await select(editor, 'two');
  const text = page.getByText('One two');
  const before = await findResting(text);
  await press('Link', /^Link to/);
  await waitForCaret();
  await page.keyboard.type('example.org');
  await page.keyboard.press('Enter');
  await page.getByText('Remove link').waitFor();
  await page.keyboard.press('Escape');
  await waitForCaret();
  expect(await findResting(text)).toEqual(before);
});
