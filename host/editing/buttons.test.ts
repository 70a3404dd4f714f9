/*
 * Works on rows of buttons as a user would: writing, adding, linking, colouring and removing them,
 * with the saved markup as the main measure. Small builders nest a link in a button and buttons in
 * a row, so a whole expected post can be written in one expression. Taps on a button go through
 * `select`, because the row around it takes the first one. Sizes and colours that the markup
 * doesn't tell are read from the page itself.
 */
import { expect } from 'vitest';
import { theme } from '../site/theme';
import { block, type Editor, p, phones, post, test } from '../testing';
import { leaveSheet } from '../testing/sheet';

/**
 * There is no address in this link, so it also describes a button whose link was removed.
 */
const link = (text: string) => `<a class="qz-block-button__link qz-element-button">${text}</a>`;
const button = (text: string) =>
  block('button', `<div class="qz-block-button">${link(text)}</div>`);
const half = (text: string) =>
  block(
    'button',
    `<div class="qz-block-button has-custom-width qz-block-button__width-50">${link(text)}</div>`,
    { width: 50 },
  );
const row = (...buttons: readonly string[]) =>
  block('buttons', `<div class="qz-block-buttons">${post(...buttons)}</div>`);

/** A tap for the row, and one for the button. */
async function select({ page, button }: Editor, text: string) {
  await page.getByText(text, { exact: true }).click({ force: true });
  await button('Navigate Up').or(page.getByText(text)).first().waitFor();
  await page.getByText(text, { exact: true }).click({ force: true });
  // This control is the sign that the button itself is selected; typing before it appears could go
  // elsewhere.
  await button('Edit link').waitFor();
}

test.for(phones)('buttons are written, added and taken away on %s', async (phone, { open }) => {
  const before = row(half('One'), half('Two'));
  const editor = await open(phone, before);
  const { page, content, html } = editor;
  expect(await content()).toMatchObject({ html: before, changed: false });
  const topOf = async (text: string) => (await page.getByText(text).boundingBox())!.y;
  // Equal upper edges mean that the two halves share one line instead of wrapping.
  expect(await topOf('One')).toBe(await topOf('Two'));

  await select(editor, 'Two');
  await page.keyboard.press('End');
  await page.keyboard.type('!');
  // Quick taps add one.
  const add = page.getByLabel('block-list').getByRole('button', { name: 'Add block' });
  await add.dblclick();
  // A new button without a text is saved as a bare block with no markup inside. The wrapper and
  // the link appear once something is typed, as the next comparison shows.
  await expect.poll(html).toBe(row(half('One'), half('Two!'), block('button')));
  // Controls that it has no room for would make it wider.
  await editor.button('Open Settings').waitFor();
  expect(await editor.button(/^Move block/).count()).toBe(0);
  // Nothing is tapped before typing, so the caret must already be in the button that was added.
  await page.keyboard.type('Three');
  await expect.poll(html).toBe(row(half('One'), half('Two!'), button('Three')));
  await editor.undoAll();
  expect(await html()).toBe(before);
});

test.for(phones)('a button is as wide as it was chosen to be on %s', async (phone, { open }) => {
  const { page } = await open(phone, post(row(half('Half')), row(block('button'))));
  const widthOf = async (text: string) => (await page.getByText(text).boundingBox())!.width;
  // The word alone is much narrower than this, so the box must have taken its width from the 50
  // percent and not from its text.
  await expect.poll(() => widthOf('Half')).toBeGreaterThan(120);
  // The hint stands in one line.
  await expect
    .poll(async () => (await page.getByText('Add text…').last().boundingBox())!.height)
    .toBeLessThan(30);
});

test('the only button takes its row along, and an address makes it a link', async ({ open }) => {
  const editor = await open('ios', row(button('Go')));
  const { page, html, press } = editor;
  await select(editor, 'Go');
  await press('Edit link');
  await page.getByText('Link to').click();
  await page.getByRole('textbox', { name: 'Link to' }).fill('corvana.example');
  await page.keyboard.press('Enter');
  await page.getByText('Open in new tab').waitFor();
  await page.keyboard.press('Escape');
  await expect.poll(html).toContain('href="http://corvana.example">Go</a>');

  await press('Edit link');
  await page.getByText('Remove link').click();
  // Removing the link must leave no empty attribute behind, as the markup has to equal the
  // starting row.
  await expect.poll(html).toBe(row(button('Go')));
  await select(editor, 'Go');
  await page.keyboard.press('End');
  // The string only supplies a count of three: two presses delete "o" and "G", and the third, in
  // the empty button, removes it. The row goes with it and an empty paragraph is left.
  for (const _ of 'Go?') await page.keyboard.press('Backspace');
  await expect.poll(html).toBe(p());
});

test('a colour that was only tried out doesn’t stay on a button', async ({ open }) => {
  const before = row(button('Go'));
  const editor = await open('ios', before, theme);
  const { page, html, press } = editor;
  await select(editor, 'Go');
  await press('Open Settings', /^Background,/, 'Custom');
  await page.getByRole('slider', { name: 'Hue' }).click();
  // The colour is already in the markup while the picker is open. Leaving the sheet therefore has
  // to take it out again, and must not leave a step for Undo.
  await expect.poll(html).toContain('"background":"#');
  await leaveSheet(page.getByTestId('block-settings-modal'));
  await expect.poll(html).toBe(before);
  expect(await editor.button('Undo').isEnabled()).toBe(false);
});

test('a button stands out from a group of another colour', async ({ open }) => {
  const group = block(
    'group',
    `<div class="qz-block-group has-background" style="background-color:#ecd9b0">${row(button('Go'))}</div>`,
    { style: { color: { background: '#ecd9b0' } } },
  );
  const { page } = await open('ios', group);
  // Climbs from the text to the nearest ancestor that paints a background; an unpainted element
  // reports the fully transparent value. It runs inside the page, so it can't use variables of
  // this test.
  const findGround = (text: Element) => {
    for (let at: Element | null = text; at; at = at.parentElement) {
      const { backgroundColor } = getComputedStyle(at);
      if (backgroundColor !== 'rgba(0, 0, 0, 0)') return backgroundColor;
    }
  };
  // Had the button no ground of its own, the climb would end at the group and give rgb(236, 217,
  // 176).
  expect(await page.getByText('Go', { exact: true }).evaluate(findGround)).toBe('rgb(89, 89, 89)');
});
