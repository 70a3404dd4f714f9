/*
 * Gives colours to a paragraph through the settings sheet and compares the post's exact HTML,
 * where a colour stands both in the block's comment and on its element. Beside the markup, the
 * history matters: each chosen preset is a step, a custom colour is one only when applied, and one
 * that is abandoned leaves none. The last two tests start from posts with a gradient or with
 * values that can't be read.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { theme } from '../site/theme';
import { block, type Editor, p, phones, test } from '../testing';
import { findBarriers } from '../testing/barriers';
import { drag } from '../testing/finger';
import { findResting } from '../testing/hold';
import { leaveSheet } from '../testing/sheet';

/** A paragraph with its attributes in the comment and on the element. */
const colored = (text: string, attributes: object, html: string) =>
  block('paragraph', `<p ${html}>${text}</p>`, attributes);

async function openSettings({ page, press }: Editor) {
  await page.getByText('Hi', { exact: true }).tap();
  await press('Open Settings');
}

const closeSheet = ({ page }: Editor) => leaveSheet(page.getByTestId('block-settings-modal'));

/**
 * Starts a little inside the left end, so that the finger lands on the bar, and ends in its
 * middle. The trial click presses nothing; it only waits until the bar could be clicked, as its
 * box would be wrong while the sheet still moves.
 */
async function dragHue(page: Page) {
  const bar = page.getByRole('slider', { name: 'Hue' });
  // Waits until it has come up and takes touches.
  await bar.click({ trial: true });
  const { x, y, width, height } = (await bar.boundingBox())!;
  const middle = y + height / 2;
  await drag(page, { from: [x + 10, middle], to: [x + width / 2, middle] });
}

test.for(phones)('a text gets its colours, each in a step, on %s', async (phone, { open }) => {
  const editor = await open(phone, p('Hi'), theme);
  const { page, html, button, press, waitForCaret } = editor;
  await openSettings(editor);
  expect(await findBarriers(page)).toEqual([]);
  await press(/^Text,/, 'Sand', 'Go back');
  const sand = colored('Hi', { textColor: 'sand' }, 'class="has-sand-color has-text-color"');
  await expect.poll(html).toBe(sand);
  await press(/^Background,/, 'Foam', 'Go back');
  // Sand on Foam has too little contrast, so a hint appears beside the colours.
  await page.getByText('Try using a brighter background color').waitFor();
  const both = 'class="has-sand-color has-foam-background-color has-text-color has-background"';
  await expect.poll(html).toBe(colored('Hi', { backgroundColor: 'foam', textColor: 'sand' }, both));
  await press(/^Text,/);
  expect(await button('Sand').getAttribute('aria-pressed')).toBe('true');
  expect(await findBarriers(page)).toEqual([]);
  // Resetting changes the text above the colours, and that must not push them away from under the
  // finger.
  const place = await findResting(button('Sand'));
  await press('Reset');
  await page.getByText('Select a color above').waitFor();
  expect(await findResting(button('Sand'))).toEqual(place);
  await closeSheet(editor);
  await waitForCaret();
  await page.keyboard.type('!');
  const ground = 'class="has-foam-background-color has-background"';
  await expect.poll(html).toBe(colored('Hi!', { backgroundColor: 'foam' }, ground));
  // Takes back the typed character, the reset and the background, one step each, which leaves Sand
  // alone. The next press takes that back too, and then the history is empty.
  await press('Undo', 'Undo', 'Undo');
  await expect.poll(html).toBe(sand);
  await press('Undo');
  await expect.poll(html).toBe(p('Hi'));
  expect(await button('Undo').isEnabled()).toBe(false);
});

/**
 * The post that the next tests begin with, and to which they must return.
 */
const sea = colored('Hi', { textColor: 'sea' }, 'class="has-sea-color has-text-color"');

// Each row has the phone, the words for the test's title and the way to leave. Cancelling only
// goes back within the sheet, so that row closes it as well.
test.for([
  ['ios', 'Cancel', (editor: Editor) => editor.press('Cancel').then(() => closeSheet(editor))],
  ['android', 'the back button', ({ page }: Editor) => page.keyboard.press('Escape')],
  ['ios', 'a tap outside', closeSheet],
] as const)(
  'a colour that was tried out is gone on %s after %s',
  async ([phone, , leave], { open }) => {
    const editor = await open(phone, sea, theme);
    const { page, html, button, press } = editor;
    await openSettings(editor);
    await press(/^Text,/, 'Custom');
    await dragHue(page);
    // The colour is already in the post while it is being tried out, so leaving has to take it out
    // again.
    expect(await html()).toContain('"style":{"color":{"text":"#');
    await leave(editor);
    await page.getByTestId('block-settings-modal').waitFor({ state: 'detached' });
    await expect.poll(html).toBe(sea);
    // Had the trial left a step behind, this button would be enabled although the post looks the
    // same.
    expect(await button('Undo').isEnabled()).toBe(false);
  },
);

test('a colour that is applied is one step, however often it changed', async ({ open }) => {
  const editor = await open('android', sea, theme);
  const { page, html, button, press } = editor;
  await openSettings(editor);
  // Applying without having changed anything leaves the post alone. It must not add a step either,
  // or the single press of Undo at the end would not empty the history.
  await press(/^Text,/, 'Custom', 'Apply');
  await expect.poll(html).toBe(sea);
  await press('Custom');
  // Two drags before applying still count as one step.
  await dragHue(page);
  await dragHue(page);
  await press('Apply');
  await closeSheet(editor);
  await expect
    .poll(html)
    .toMatch(
      /^<!-- qz:paragraph {"style":{"color":{"text":"(#\w{6})"}}} -->\n<p class="has-text-color" style="color:\1">/,
    );
  // One press has to skip all the colours between and reach the one from before the sheet was
  // opened.
  await press('Undo');
  await expect.poll(html).toBe(sea);
  expect(await button('Undo').isEnabled()).toBe(false);
});

test('a gradient that a text got elsewhere makes way for a colour', async ({ open }) => {
  const html = 'class="has-sea-to-sand-gradient-background has-background"';
  const editor = await open('ios', colored('Hi', { gradient: 'sea-to-sand' }, html), theme);
  await openSettings(editor);
  // Colour and gradient both fill the background, so choosing Foam has to drop the gradient's
  // attribute together with its class.
  await editor.press('Background, Sea to sand', 'Foam');
  const foam = 'class="has-foam-background-color has-background"';
  await expect.poll(editor.html).toBe(colored('Hi', { backgroundColor: 'foam' }, foam));
});

test('what can’t be read is shown as it is, and stays', async ({ open }) => {
  const color = { text: 'linear-gradient(var(', background: 5 };
  const post = colored(
    'Hi',
    { textColor: 'lost', style: { color } },
    'class="has-lost-color has-text-color has-background" style="color:linear-gradient(var(;background-color:5px"',
  );
  // Each entry is wrong in its own way: a name that is no text, a colour that is a number, and no
  // name at all. The last still has a usable colour and is offered by its value.
  const palette = {
    theme: [
      { slug: 'a', name: {} },
      { slug: 'b', color: 7 },
      { slug: 'c', color: '#c00' },
    ],
  };
  const rawFeatures = JSON.stringify({ color: { palette } });
  const editor = await open('android', post, { rawStyles: '{}', rawFeatures });
  const { html, button, press } = editor;
  await openSettings(editor);
  // Read after the settings have opened, so the comparison tells whether opening the colours
  // changes the post.
  const before = await html();
  await press('Text, lost');
  await button('Unlabeled color. #c00').waitFor();
  await expect.poll(html).toBe(before);
});
