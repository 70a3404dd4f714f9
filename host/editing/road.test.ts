import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { block, list, p, phones, post, test } from '../testing';

const paragraphs = (...texts: readonly string[]) => post(...texts.map(p));

async function touch(page: Page, text: string) {
  await page.getByText(text).click();
  await page.keyboard.press('End');
}

async function select(page: Page, characters: number) {
  for (let count = 0; count < characters; count++) await page.keyboard.press('Shift+ArrowLeft');
}

test.for(phones)('what a person writes on %s reaches the host', async (phone, { open }) => {
  const { page, content, html, press } = await open(phone, paragraphs('One', 'Two', 'Three'));
  const heardOfEdits = () =>
    page.evaluate(() => host.calls.filter(({ name }) => name === 'editorDidAutosave').length);

  expect([(await content()).changed, await heardOfEdits()]).toEqual([false, 0]);
  await touch(page, 'Two');
  await page.keyboard.type(' more');
  expect(await heardOfEdits()).toBe(5);
  await page.keyboard.press('Enter');
  await page.keyboard.type('new');
  expect(await content()).toMatchObject({
    html: paragraphs('One', 'Two more', 'new', 'Three'),
    changed: true,
  });

  await page.keyboard.press('Home');
  await page.keyboard.press('Backspace');
  expect(await html()).toBe(paragraphs('One', 'Two morenew', 'Three'));
  await select(page, 4);
  await press('Bold');
  const bold = paragraphs('One', 'Two<strong> more</strong>new', 'Three').replace(
    '<strong> ',
    ' <strong>',
  );
  expect(await html()).toBe(bold);

  const steps = [
    paragraphs('One', 'Two morenew', 'Three'),
    paragraphs('One', 'Two more', 'new', 'Three'),
    paragraphs('One', 'Two more', '', 'Three'),
    paragraphs('One', 'Two more', 'Three'),
    paragraphs('One', 'Two', 'Three'),
  ];
  for (const step of steps) {
    await press('Undo');
    expect(await html()).toBe(step);
  }
  for (const _ of steps) await press('Redo');
  await page.evaluate(() => host.emit('toggleHTMLMode'));
  const field = page.getByLabel('html-view-content');
  expect(await field.inputValue()).toBe(bold);
  await field.fill(paragraphs('Typed as text'));
  expect(await html()).toBe(paragraphs('Typed as text'));
  await page.evaluate(() => host.emit('toggleHTMLMode'));
  await touch(page, 'Typed as text');
  await page.keyboard.type('!');
  expect(await content()).toMatchObject({ html: paragraphs('Typed as text!'), changed: true });
});

test('writing goes on behind what was redone', async ({ open }) => {
  const { page, html, press } = await open('android', p('One'));
  await touch(page, 'One');
  await page.keyboard.type(' more');
  await press('Undo');
  await press('Redo');
  await page.keyboard.type('!');
  expect(await html()).toBe(paragraphs('One more!'));
});

test('who draws a selection out of a text goes on writing there', async ({ open }) => {
  const { page, html } = await open('android', list('One'));
  const text = page.getByText('One');
  await text.click({ force: true });
  await text.click();
  const { x, y, width, height } = (await text.boundingBox())!;
  await page.mouse.move(x + width / 2, y + height / 2);
  await page.mouse.down();
  await page.mouse.move(x - 30, y + height / 2);
  await page.mouse.up();
  await page.keyboard.type('Two');
  expect(await html()).toBe(list('Two'));
});

test('a block that can’t be read stays as it was until a tap mends it', async ({ open }) => {
  const heading = (html: string) => block('heading', html, { level: 3 });
  const odd = heading('<h4 class="qz-block-heading">Odd</h4>');
  const { page, html, press } = await open('android', post(p('One'), odd));
  await touch(page, 'One');
  await page.keyboard.type('!');
  expect(await html()).toBe(post(p('One!'), odd));
  await press('Heading block. This block has invalid content');
  await page.getByText('Odd').waitFor();
  const mended = heading('<h3 class="qz-block-heading">Odd</h3>');
  expect(await html()).toBe(post(p('One!'), mended));
});

test.for(phones)('the host gets all there is at any time on %s', async (phone, { open }) => {
  const { page, content, html, start, button } = await open(phone);
  const session = await page.context().newCDPSession(page);
  const compose = (text: string) =>
    session.send('Input.imeSetComposition', { text, selectionStart: 1, selectionEnd: 1 });

  // It asks before the post has become blocks.
  await page.evaluate(() => {
    host.answer('requestBlockTypeImpressions', () => void host.content());
  });
  await start(paragraphs('One', 'Two'));
  const [handedOver, , isChanged] = await page.evaluate(
    () => host.calls.find(({ name }) => name === 'provideToNative_Html')!.args,
  );
  expect([handedOver, isChanged]).toEqual([paragraphs('One', 'Two'), false]);

  await touch(page, 'One');
  await compose('か');
  expect(await html()).toBe(paragraphs('Oneか', 'Two'));
  await compose('か漢');
  // The post is another one by then.
  await start(paragraphs('Three', 'Four'));
  expect(await content()).toMatchObject({ html: paragraphs('Three', 'Four'), changed: false });
  expect(await button('Undo').isEnabled()).toBe(false);

  await page.getByText('Four').click();
  const joined = await page.evaluate(async () => {
    const key = { key: 'Backspace', bubbles: true, cancelable: true };
    getSelection()!.modify('move', 'backward', 'lineboundary');
    document.activeElement!.dispatchEvent(new KeyboardEvent('keydown', key));
    return host.content();
  });
  expect(joined.html).toBe(paragraphs('ThreeFour'));
});

const lines = '<p>a</p><p>b</p>';

test.for([
  ['plain text', { 'text/plain': 'a\n\nb' }, paragraphs('One ', 'a', 'b', ', two')],
  [
    'text from elsewhere',
    { 'text/html': `<meta charset="utf-8">${lines}` },
    paragraphs('One ', 'a', 'b', ', two'),
  ],
  [
    'markup that would run',
    { 'text/html': '<b onclick="x()">a</b><script>x()</script>' },
    paragraphs('One <strong>a</strong>, two'),
  ],
] as const)('pastes %s where the caret is', async ([, data, after], { open }) => {
  const { page, html } = await open('ios', p('One , two'));
  await touch(page, 'One');
  for (const _ of ', two') await page.keyboard.press('ArrowLeft');
  await page.evaluate(async (data) => {
    const items = Object.entries(data).map(([type, text]) => [type, new Blob([text], { type })]);
    await navigator.clipboard.write([new ClipboardItem(Object.fromEntries(items))]);
  }, data);
  await page.keyboard.press('Control+V');
  await expect.poll(html).toBe(after);
});
