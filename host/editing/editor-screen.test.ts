import type { Locator, Page } from 'playwright-core';
import { expect } from 'vitest';
import { block, p, phones, post, test } from '../testing';
import { addBlock } from '../testing/add-block';
import { findBarriers } from '../testing/barriers';

const toggleMode = (page: Page) => page.evaluate(() => host.emit('toggleHTMLMode'));
const countCalls = (page: Page, name: string) =>
  page.evaluate((name) => host.calls.filter((call) => call.name === name).length, name);

const titleOf = (page: Page) => page.getByRole('textbox', { name: /^Post title/ });
const hasFocus = (page: Page, selector: string) =>
  page.evaluate((selector) => document.activeElement!.matches(`${selector} *`), selector);
const isTitleFocused = (page: Page) => hasFocus(page, '[data-testid=post-title]');
const spoken = (page: Page) => page.locator('[aria-live=assertive]').textContent();

test('an edited title reaches the host, and can be undone', async ({ open }) => {
  const initialTitle = 'Tom &amp; <em>T</em>';
  const { page, content } = await open('android', p('One'), { initialTitle });
  const undo = page.getByRole('button', { name: 'Undo', description: 'last change' });
  const redo = page.getByRole('button', { name: 'Redo' });
  const canStep = async () => [await undo.isEnabled(), await redo.isEnabled()];
  expect(await canStep()).toEqual([false, false]);

  await page.getByRole('textbox', { name: 'Post title. Tom & T', exact: true }).click();
  await page.keyboard.press('End');
  await page.keyboard.type('2');
  const edited = { title: `${initialTitle}2`, changed: true };
  expect(await content()).toMatchObject(edited);
  expect(await content()).toMatchObject({ ...edited, changed: false });
  expect(await canStep()).toEqual([true, false]);
  expect(await countCalls(page, 'editorDidAutosave')).toBe(1);
  await undo.click();
  expect(await canStep()).toEqual([false, true]);
  expect(await countCalls(page, 'editorDidAutosave')).toBe(2);
  await redo.click();
  expect(await content()).toMatchObject({ ...edited, changed: false });
  // Switched off by now, it leaves the text its caret.
  await redo.click({ force: true });
  await page.keyboard.type('3');
  expect((await content()).title).toBe(`${edited.title}3`);
});

test.for(phones)('the focus goes to the title and leaves it on %s', async (phone, { open }) => {
  const { page, content, press, start, button } = await open(phone);
  await page.evaluate(() =>
    host.answer('requestBlockTypeImpressions', () => {
      // There is no title yet.
      host.emit('setFocusOnTitle');
      host.emit('setFocusOnTitle');
    }),
  );
  await start(p('One'), { initialTitle: '' });
  await expect.poll(() => isTitleFocused(page)).toBe(true);
  await page.keyboard.type('T');
  await page.getByText('One').click();
  await expect.poll(() => isTitleFocused(page)).toBe(false);
  await page.keyboard.type('!');

  await page.evaluate(() => host.emit('setFocusOnTitle'));
  await expect.poll(() => isTitleFocused(page)).toBe(true);
  await page.keyboard.press('Enter');
  await page.keyboard.type('First');
  expect(await content()).toMatchObject({ title: 'T', html: post(p('First'), p('One!')) });
  await press('Hide keyboard');
  await button('Hide keyboard').waitFor({ state: 'detached' });
});

test.for(phones)(
  'a title is undone by runs of typing, and its Enter leads back into it on %s',
  async (phone, { open }) => {
    const { page, content, press } = await open(phone, p('One'), { initialTitle: 'T' });
    await titleOf(page).tap();
    await page.keyboard.press('End');
    await page.keyboard.type('itle');
    await page.keyboard.press('Enter');
    await expect.poll(() => isTitleFocused(page)).toBe(false);
    await press('Undo');
    await expect.poll(() => isTitleFocused(page)).toBe(true);
    await page.keyboard.type('!');
    expect(await content()).toMatchObject({ title: 'Title!', html: p('One') });
    await press('Undo', 'Undo');
    expect((await content()).title).toBe('T');
  },
);

const image = block('image', '<figure class="qz-block-image"><img src="a.png" alt=""/></figure>');

test.for([
  ['T', 'abc', 'Tabc!', []],
  ['', post(p('One'), p('Two')), 'One', [p('Two!')]],
  ['T', post(p('One'), p('Two')), 'T', [p('One'), p('Two!')]],
  ['', post(image, p('One')), '', [image, p('One!')]],
  ['', p('<a href="#a">A <strong>b</strong></a><br><em>c</em>'), 'A b <em>c</em>!', []],
] as const)(
  'pasted into the title %j, and written on: %j',
  async ([initialTitle, text, title, blocks], { open }) => {
    const { page, content, press } = await open('ios', p('Old'), { initialTitle });
    await titleOf(page).click();
    await page.keyboard.press('End');
    await page.evaluate((text) => navigator.clipboard.writeText(text), text);
    await page.keyboard.press('Control+V');
    await page.keyboard.type('!');
    await expect.poll(content).toMatchObject({ title, html: post(...blocks, p('Old')) });
    await press('Undo', 'Undo');
    expect(await content()).toMatchObject({ title: initialTitle, html: p('Old') });
  },
);

test('who can’t see a post hears what is new and what an undo leads to', async ({ open }) => {
  const editor = await open('android', p('One'));
  const { page, press } = editor;
  await page.evaluate(() =>
    window.dispatchEvent(new CustomEvent('folianter-screen-reader', { detail: true })),
  );
  await page.getByText('One').tap();
  await addBlock(editor, 'Separator');
  await expect.poll(() => spoken(page)).toMatch(/ closed. Separator Block. Row 2$/);
  await press('Undo');
  await expect.poll(() => spoken(page)).toBe('Paragraph Block. Row 1. One');
});

test('a post is edited as text, and becomes blocks again', async ({ open }) => {
  const { page, content, press } = await open('android', p('One'), {
    initialHtmlModeEnabled: true,
  });
  const field = page.getByLabel('html-view-content');
  const tools = page.getByLabel('Document tools');
  expect([await field.inputValue(), await tools.count()]).toEqual([p('One'), 0]);
  expect(await spoken(page)).toBe('Code editor selected');
  await toggleMode(page);
  await page.getByText('One').waitFor();
  expect([await tools.count(), await spoken(page)]).toEqual([1, 'Visual editor selected']);

  await toggleMode(page);
  const loose = { html: '<p>loose</p>', changed: true };
  await field.fill('');
  await field.pressSequentially(loose.html);
  expect(await content()).toMatchObject(loose);
  expect(await countCalls(page, 'editorDidAutosave')).toBeGreaterThan(loose.html.length);
  await toggleMode(page);
  await page.getByText('Classic').waitFor();
  expect(await content()).toMatchObject({ ...loose, changed: false });
  // All that was typed is one step.
  await press('Undo');
  expect(await content()).toMatchObject({ html: p('One'), changed: true });
});

test.for(phones)('neither keyboard nor bar covers the caret on %s', async (phone, { open }) => {
  const initialTitle = 'A title that never ends '.repeat(40);
  // As long as the address of a picture: a word that takes several lines.
  const word = 'text'.repeat(40);
  const { page } = await open(phone, post(...Array(40).fill(p(word))), { initialTitle });
  const { width, height } = page.viewportSize()!;
  const tools = page.getByLabel('Document tools');
  const topOf = async (bar: Locator) => (await bar.boundingBox())!.y;

  await page.mouse.click(150, height - 120);
  const caret = () =>
    page.evaluate(() => getSelection()!.getRangeAt(0).getBoundingClientRect().bottom);
  await expect.poll(() => topOf(tools)).toBeLessThan(height - 250);
  await expect.poll(async () => (await topOf(tools)) - (await caret())).toBeGreaterThan(0);

  const keyboard = page.locator('.keyboard');
  const hasAllInSight = async () => {
    const [top, bottom] = await page.evaluate(() => {
      const { top, bottom } = getSelection()!.getRangeAt(0).getBoundingClientRect();
      return [top - document.getElementById('editor')!.getBoundingClientRect().top, bottom];
    });
    const bar = await topOf(tools);
    return top > 0 && bottom < bar && bar < (await topOf(keyboard));
  };
  await page.setViewportSize({ width: height, height: width });
  await expect.poll(hasAllInSight).toBe(true);
  await page.setViewportSize({ width, height });
  await expect.poll(hasAllInSight).toBe(true);

  await toggleMode(page);
  await keyboard.waitFor({ state: 'hidden' });
  // For a moment, touches where a keyboard has been don't count.
  await page.waitForTimeout(700);
  await page.mouse.click(150, height - 120);
  await keyboard.waitFor();
  // The last letter that can be seen comes after the caret.
  await expect
    .poll(async () => {
      const last = (await topOf(keyboard)) - 8;
      return page.evaluate((last) => {
        const { selectionEnd } = document.activeElement as HTMLTextAreaElement;
        return document.caretPositionFromPoint(300, last)!.offset - selectionEnd;
      }, last);
    })
    .toBeGreaterThanOrEqual(0);
});

test.for(phones)(
  'the help tells how to edit, and reaches the support, on %s',
  async (phone, { open }) => {
    const props = { postType: 'page', capabilities: { supportSection: true } };
    const { page, press } = await open(phone, '', props);
    await page.evaluate(() => host.emit('showEditorHelp'));
    const title = page.getByRole('heading', { name: 'How to edit your page' });
    await page.getByText('What is a block?').click();
    await page.getByText('Give it a try').scrollIntoViewIfNeeded();
    await page.getByRole('button', { name: 'Go back' }).last().click();

    await press('Contact support');
    const calls = await page.evaluate(() => host.calls.map(({ name }) => name));
    expect(calls.filter((name) => name === 'requestContactCustomerSupport')).toHaveLength(1);
    expect(await title.isVisible()).toBe(true);
    await page.keyboard.press('Escape');
    await title.waitFor({ state: 'hidden' });
  },
);

test('nothing in a post is hidden from screen readers', async ({ open }) => {
  const image =
    '<figure class="qz-block-image"><img src="media/harbour.svg" alt="Boats"/></figure>';
  const list = block('list', `<ul>${block('list-item', '<li>One</li>')}</ul>`);
  const { page } = await open('ios', post(block('image', image), list, p('Two')));
  await page.getByLabel(/^Image Block/).waitFor();
  expect(await findBarriers(page, '[aria-label=block-list]')).toEqual([]);
});
