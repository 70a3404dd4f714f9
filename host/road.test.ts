import { expect } from 'vitest';
import { phones, test } from './testing';

const P = (text: string) => `<!-- qz:paragraph -->\n<p>${text}</p>\n<!-- /qz:paragraph -->`;
const post = (...texts: readonly string[]) => texts.map(P).join('\n\n');

test.for(phones)('what a person writes on %s reaches the host', async (phone, { open }) => {
  const page = await open(phone);
  const content = () => page.evaluate(() => host.content());
  const press = (name: string) => page.getByRole('button', { name }).click();
  const heardOfEdits = () =>
    page.evaluate(() => host.calls.filter(({ name }) => name === 'editorDidAutosave').length);

  await page.evaluate((initialData) => host.start({ initialData }), post('One', 'Two', 'Three'));
  expect([(await content()).changed, await heardOfEdits()]).toEqual([false, 0]);
  await page.getByText('Two').click();
  await page.keyboard.press('End');
  await page.keyboard.type(' more');
  expect(await heardOfEdits()).toBe(5);
  await page.keyboard.press('Enter');
  await page.keyboard.type('new');
  expect(await content()).toMatchObject({
    html: post('One', 'Two more', 'new', 'Three'),
    changed: true,
  });

  for (const html of [post('One', 'Two more', '', 'Three'), post('One', 'Two more', 'Three')]) {
    await press('Undo');
    expect((await content()).html).toBe(html);
  }
  await page.evaluate(() => host.emit('toggleHTMLMode'));
  const field = page.getByLabel('html-view-content');
  expect(await field.inputValue()).toBe(post('One', 'Two more', 'Three'));
  await field.fill(post('Typed as text'));
  expect((await content()).html).toBe(post('Typed as text'));
  await page.evaluate(() => host.emit('toggleHTMLMode'));
  await page.getByText('Typed as text').waitFor();
  expect(await content()).toMatchObject({ html: post('Typed as text'), changed: false });
});
