import { expect } from 'vitest';
import german from '../site/german.json';
import { heading, p, phones, post, test } from '../testing';
import { hold } from '../testing/hold';

test.for(phones)('a person builds a post from blocks on %s', async (phone, { open }) => {
  const { page, html, button, press } = await open(phone, '', { initialTitle: 'T' });
  await press('Add block', 'Heading block');
  await page.keyboard.type('One');
  await page.keyboard.press('Enter');

  // The empty text gives its place, and only to a block that is chosen.
  await press('Add block');
  await button('List block').waitFor();
  expect(await html()).toBe(post(heading('One'), p()));
  await page.keyboard.press('Escape');
  await button('List block').waitFor({ state: 'detached' });
  expect(await html()).toBe(post(heading('One'), p()));
  await press('Add block');
  const search = page.getByRole('textbox', { name: 'Search blocks' });
  await search.click();
  await page.keyboard.type('/head');
  await page.keyboard.press('Enter');
  await page.keyboard.type('ing');
  expect(await search.inputValue()).toBe('/heading');
  await expect.poll(() => button('Paragraph block').count()).toBe(0);
  await press('Heading block');
  await page.keyboard.type('Two');
  await expect.poll(html).toBe(post(heading('One'), heading('Two')));

  await press('Undo', 'Undo');
  expect(await html()).toBe(post(heading('One'), p()));
});

test.for(phones)('a held button asks where the block goes on %s', async (phone, { open }) => {
  const { page, html, button, press } = await open(phone, post(p('One'), p('Two')));
  await page.getByText('Two').click();
  const choice = page.getByText('Add To Beginning');
  await hold(page, button('Add block'));
  await page.keyboard.press('Escape');
  await expect.poll(() => choice.count()).toBe(0);
  await hold(page, button('Add block'));
  await choice.click();
  await press('Heading block');
  await page.keyboard.type('Zero');
  await expect.poll(html).toBe(post(heading('Zero'), p('One'), p('Two')));
});

test('who writes the title adds the first block, or goes on there', async ({ open }) => {
  const { page, content, press, waitForCaret } = await open('ios', p('One'), { initialTitle: 'T' });
  await page.getByTestId('post-title').tap();
  await press('Add block');
  await page.keyboard.press('Escape');
  await waitForCaret();
  await page.keyboard.type('o');
  await press('Add block', 'Heading block');
  await page.keyboard.type('Zero');
  await expect.poll(content).toMatchObject({ title: 'To', html: post(heading('Zero'), p('One')) });
});

test('a copied block is offered by what it is', async ({ open }) => {
  const { page, html, press } = await open('ios', p('One'));
  await page.getByText('One').click();
  await press('Open Block Actions Menu', 'Copy block', 'Add block', 'Copied block. Paragraph');
  await expect.poll(html).toBe(post(p('One'), p('One')));
});

test('new types lose their mark when the list has been seen', async ({ open }) => {
  const { page, press, start } = await open('android');
  await page.evaluate(() =>
    host.answer('requestBlockTypeImpressions', (callback) => callback({ 'core/list': 2 })),
  );
  await start(p('One'));
  await press('Add block');
  await page.getByRole('button', { name: 'List block, newly available' }).waitFor();
  await page.keyboard.press('Escape');
  const sent = () =>
    page.evaluate(
      () => host.calls.findLast(({ name }) => name === 'setBlockTypeImpressions')?.args,
    );
  await expect.poll(sent).toEqual([{ 'core/list': 1 }]);
});

test('the host translates what the editor leaves to it, and keeps its capitals', async ({
  open,
}) => {
  const { page } = await open('ios', '', { locale: 'de', translations: german });
  const add = page.getByTestId('add-block-button');
  expect(await add.innerText()).toBe('Blöcke hinzufügen');
});
