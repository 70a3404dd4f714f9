import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { phones, test } from '../testing';

const P = (text: string) => `<!-- qz:paragraph -->\n<p>${text}</p>\n<!-- /qz:paragraph -->`;
const post = (...texts: readonly string[]) => texts.map(P).join('\n\n');

const start = (page: Page, initialData: string) =>
  page.evaluate((initialData) => host.start({ initialData }), initialData);
const content = (page: Page) => page.evaluate(() => host.content());
const press = (page: Page, name: string) => page.getByRole('button', { name }).click();

async function touch(page: Page, text: string) {
  await page.getByText(text).click();
  await page.keyboard.press('End');
}

async function select(page: Page, characters: number) {
  for (let count = 0; count < characters; count++) await page.keyboard.press('Shift+ArrowLeft');
}

test.for(phones)('what a person writes on %s reaches the host', async (phone, { open }) => {
  const page = await open(phone);
  const heardOfEdits = () =>
    page.evaluate(() => host.calls.filter(({ name }) => name === 'editorDidAutosave').length);

  await start(page, post('One', 'Two', 'Three'));
  expect([(await content(page)).changed, await heardOfEdits()]).toEqual([false, 0]);
  await touch(page, 'Two');
  await page.keyboard.type(' more');
  expect(await heardOfEdits()).toBe(5);
  await page.keyboard.press('Enter');
  await page.keyboard.type('new');
  expect(await content(page)).toMatchObject({
    html: post('One', 'Two more', 'new', 'Three'),
    changed: true,
  });

  await page.keyboard.press('Home');
  await page.keyboard.press('Backspace');
  expect((await content(page)).html).toBe(post('One', 'Two morenew', 'Three'));
  await select(page, 4);
  await press(page, 'Bold');
  const bold = post('One', 'Two<strong> more</strong>new', 'Three').replace(
    '<strong> ',
    ' <strong>',
  );
  expect((await content(page)).html).toBe(bold);

  const steps = [
    post('One', 'Two morenew', 'Three'),
    post('One', 'Two more', 'new', 'Three'),
    post('One', 'Two more', '', 'Three'),
    post('One', 'Two more', 'Three'),
    post('One', 'Two', 'Three'),
  ];
  for (const html of steps) {
    await press(page, 'Undo');
    expect((await content(page)).html).toBe(html);
  }
  for (const _ of steps) await press(page, 'Redo');
  await page.evaluate(() => host.emit('toggleHTMLMode'));
  const field = page.getByLabel('html-view-content');
  expect(await field.inputValue()).toBe(bold);
  await field.fill(post('Typed as text'));
  expect((await content(page)).html).toBe(post('Typed as text'));
  await page.evaluate(() => host.emit('toggleHTMLMode'));
  await touch(page, 'Typed as text');
  await page.keyboard.type('!');
  expect(await content(page)).toMatchObject({ html: post('Typed as text!'), changed: true });
});

test('writing goes on behind what was redone', async ({ open }) => {
  const page = await open('android');
  await start(page, post('One'));
  await touch(page, 'One');
  await page.keyboard.type(' more');
  await press(page, 'Undo');
  await press(page, 'Redo');
  await page.keyboard.type('!');
  expect((await content(page)).html).toBe(post('One more!'));
});

test('who draws a selection out of a text goes on writing there', async ({ open }) => {
  const page = await open('android');
  const item = (text: string) => `<!-- qz:list-item -->\n<li>${text}</li>\n<!-- /qz:list-item -->`;
  const list = (text: string) => `<!-- qz:list -->\n<ul>${item(text)}</ul>\n<!-- /qz:list -->`;
  await start(page, list('One'));
  const text = page.getByText('One');
  await text.click({ force: true });
  await text.click();
  const { x, y, width, height } = (await text.boundingBox())!;
  await page.mouse.move(x + width / 2, y + height / 2);
  await page.mouse.down();
  await page.mouse.move(x - 30, y + height / 2);
  await page.mouse.up();
  await page.keyboard.type('Two');
  expect((await content(page)).html).toBe(list('Two'));
});

test('a block that can’t be read stays as it was until a tap mends it', async ({ open }) => {
  const page = await open('android');
  const heading = (html: string) =>
    `<!-- qz:heading {"level":3} -->\n${html}\n<!-- /qz:heading -->`;
  const odd = heading('<h4 class="qz-block-heading">Odd</h4>');
  await start(page, `${P('One')}\n\n${odd}`);
  await touch(page, 'One');
  await page.keyboard.type('!');
  expect((await content(page)).html).toBe(`${P('One!')}\n\n${odd}`);
  await press(page, 'Heading block. This block has invalid content');
  await page.getByText('Odd').waitFor();
  const mended = heading('<h3 class="qz-block-heading">Odd</h3>');
  expect((await content(page)).html).toBe(`${P('One!')}\n\n${mended}`);
});

test.for(phones)('the host gets all there is at any time on %s', async (phone, { open }) => {
  const page = await open(phone);
  const session = await page.context().newCDPSession(page);
  const compose = (text: string) =>
    session.send('Input.imeSetComposition', { text, selectionStart: 1, selectionEnd: 1 });

  // It asks before the post has become blocks.
  await page.evaluate(() => {
    host.answer('requestBlockTypeImpressions', () => void host.content());
  });
  await start(page, post('One', 'Two'));
  const [html, , isChanged] = await page.evaluate(
    () => host.calls.find(({ name }) => name === 'provideToNative_Html')!.args,
  );
  expect([html, isChanged]).toEqual([post('One', 'Two'), false]);

  await touch(page, 'One');
  await compose('か');
  expect((await content(page)).html).toBe(post('Oneか', 'Two'));
  await compose('か漢');
  // The post is another one by then.
  await start(page, post('Three', 'Four'));
  expect(await content(page)).toMatchObject({ html: post('Three', 'Four'), changed: false });
  expect(await page.getByRole('button', { name: 'Undo' }).isEnabled()).toBe(false);

  await page.getByText('Four').click();
  const joined = await page.evaluate(async () => {
    const key = { key: 'Backspace', bubbles: true, cancelable: true };
    getSelection()!.modify('move', 'backward', 'lineboundary');
    document.activeElement!.dispatchEvent(new KeyboardEvent('keydown', key));
    return host.content();
  });
  expect(joined.html).toBe(post('ThreeFour'));
});

const lines = '<p>a</p><p>b</p>';

test.for([
  ['plain text', { 'text/plain': 'a\n\nb' }, post('One ', 'a', 'b', ', two')],
  [
    'text from elsewhere',
    { 'text/html': `<meta charset="utf-8">${lines}` },
    post('One ', 'a', 'b', ', two'),
  ],
  [
    'markup that would run',
    { 'text/html': '<b onclick="x()">a</b><script>x()</script>' },
    post('One <strong>a</strong>, two'),
  ],
] as const)('pastes %s where the caret is', async ([, data, html], { open }) => {
  const page = await open('ios');
  await start(page, post('One , two'));
  await touch(page, 'One');
  for (const _ of ', two') await page.keyboard.press('ArrowLeft');
  await page.evaluate(async (data) => {
    const items = Object.entries(data).map(([type, text]) => [type, new Blob([text], { type })]);
    await navigator.clipboard.write([new ClipboardItem(Object.fromEntries(items))]);
  }, data);
  await page.keyboard.press('Control+V');
  await expect.poll(async () => (await content(page)).html).toBe(html);
});
