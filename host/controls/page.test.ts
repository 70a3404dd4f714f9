/*
 * Drives the page sample of the controls page in a browser, by touch, mouse and keys. Each test
 * opens the sample through visit, finds blocks by their texts and controls by their roles or
 * labels, and then looks at the drawn page, the last reported post or both. Where the page may
 * need a moment to follow an action, the check polls.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { test } from '../testing';
import { findBarriers } from '../testing/barriers';
import { drag } from '../testing/finger';
import { press } from '../testing/press';

const sample = 'controls.html?sample=page';
/**
 * Groups share one accessible name, so a text inside tells them apart.
 */
const group = (page: Page, text: string) =>
  page.getByRole('group', { name: 'Group' }).filter({ hasText: text });
/**
 * The match is exact because Pale is also the start of Pale on dark.
 */
const paragraph = (page: Page, text: string) => page.getByText(text, { exact: true });
const getBox = async (page: Page, text: string) => (await paragraph(page, text).boundingBox())!;
/**
 * The newest report. Before the first change there is none, and this gives the word undefined.
 */
const getPost = (page: Page) => page.evaluate(() => String(controls.reports.at(-1)));

test('a stack of blocks becomes a row, by touch and by keys', async ({ visit }) => {
  const page = await visit('ios', sample);
  // In a row both texts have the same top; in a stack Five is lower than Four.
  const isRow = async () => (await getBox(page, 'Four')).y === (await getBox(page, 'Five')).y;
  // Two pixels below the top edge the tap meets the group itself and not one of its paragraphs.
  await group(page, 'Four').tap({ position: { x: 300, y: 2 } });
  expect(await isRow()).toBe(false);
  await page.getByRole('radio', { name: 'Horizontal' }).tap();
  await expect.poll(isRow).toBe(true);
  expect(await getPost(page)).toContain(
    '<!-- qz:group {"layout":{"type":"flex","orientation":"horizontal"}} -->',
  );
  // The radio that was tapped has the focus, so the arrow key moves on to the other orientation
  // and the row becomes a stack again.
  await page.keyboard.press('ArrowRight');
  await expect.poll(isRow).toBe(false);
  // Neither the tap nor the arrow key may bring up the on-screen keyboard.
  expect(await page.locator('.keyboard').getAttribute('data-open')).toBe('false');
});

test('text sizes are gone through by keys', async ({ visit }) => {
  const page = await visit('android', sample);
  await paragraph(page, 'Four').focus();
  const size = page.getByRole('combobox', { name: 'Size' });
  await size.focus();
  await page.keyboard.press('ArrowDown');
  await page.keyboard.press('ArrowDown');
  // The post stores the name of the size, not a length.
  await expect.poll(() => getPost(page)).toContain('{"fontSize":"medium"}');
});

test('content gets as wide as somebody says', async ({ visit }) => {
  const page = await visit('android', `${sample}&scheme=dark`);
  await group(page, 'One').focus();
  const width = page.getByRole('spinbutton', { name: 'Content' });
  await width.fill('-5');
  // A width below zero is held at zero, so -5 is stored as 0.
  await expect.poll(() => getPost(page)).toContain('"contentSize":"0"');
  await width.fill('120');
  // The paragraph fills the content width, so its box shows the 120 pixels.
  await expect.poll(async () => (await getBox(page, 'One')).width).toBe(120);
  const switched = page.getByRole('checkbox', { name: 'Inner blocks use content width' });
  await switched.tap();
  // With the switch off the paragraph fills the group again, and the stored layout loses its
  // contentSize along with its old type.
  await expect.poll(async () => (await getBox(page, 'One')).width).toBeGreaterThan(300);
  expect(await getPost(page)).toContain('<!-- qz:group {"layout":{"type":"default"}} -->');
  // The settings, not the post: one of its texts is pale on purpose.
  expect(await findBarriers(page, 'details', {})).toEqual([]);
});

test('the caret stays where an anchor has another character than the typed one', async ({
  visit,
}) => {
  const page = await visit('ios', sample);
  await paragraph(page, 'Two').focus();
  const anchor = page.getByRole('textbox', { name: 'HTML anchor' });
  await anchor.fill('high');
  await anchor.press('Home');
  // The field turns each space into a hyphen, so its value is set anew while somebody types. If
  // the caret jumped to the end at the first hyphen, the b would land behind the word high instead
  // of before it.
  await page.keyboard.type('a b ');
  await expect.poll(() => anchor.inputValue()).toBe('a-b-high');
});

test('colours that are hard to read on the page bring a warning', async ({ visit }) => {
  const page = await visit('ios', sample);
  const warning = page.getByText(/Try using a brighter background color/);
  await paragraph(page, 'Pale').focus();
  await warning.waitFor();
  // The same colour on the ground of the group around.
  await paragraph(page, 'Pale on dark').focus();
  // Polled, because the warning for the paragraph before may still be there for a moment.
  await expect.poll(() => warning.count()).toBe(0);
});

test('a block keeps its space, its border and its colours', async ({ visit }) => {
  const page = await visit('android', sample);
  // Opens an item, takes a colour from what it shows, and closes that again with Escape, so the
  // next step starts from the panel.
  const choose = async (item: RegExp, color: string) => {
    await press(page, item);
    await press(page, color);
    await page.keyboard.press('Escape');
  };
  await group(page, 'One').focus();
  // One step from no padding leads to the spacing preset 20, which the stored style below refers
  // to.
  await page.getByRole('slider', { name: 'All sides padding' }).press('ArrowRight');
  await page.getByRole('spinbutton', { name: 'All sides Width' }).fill('4');
  await choose(/^All sides/, 'Coral');
  expect(await getPost(page)).toContain(
    '<!-- qz:group {"borderColor":"coral","style":{"spacing":{"padding":',
  );
  // Unlinking keeps what the four sides had in common. Only the left one then changes to Sea; the
  // others stay at Coral, and all keep their 4 pixels.
  await page.getByRole('button', { name: 'Unlink sides' }).first().tap();
  await choose(/^Left/, 'Sea');
  // The stored style of one side: its colour is a reference to the preset, its width a plain
  // length.
  const side = (name: string, color: string) =>
    `border-${name}-color:var(--qz--preset--color--${color});border-${name}-width:4px;`;
  expect(await getPost(page)).toContain(
    `<div class="qz-block-group" style="${side('top', 'coral')}${side('right', 'coral')}${side('bottom', 'coral')}${side('left', 'sea')}padding-top:var(--qz--preset--spacing--20);`,
  );
  const getBorder = () =>
    group(page, 'One').evaluate((element) => getComputedStyle(element).borderLeft);
  // The reference has to lead to a real colour on the page as well, so this reads the computed
  // border.
  await expect.poll(getBorder).toBe('4px solid rgb(31, 127, 155)');

  await choose(/^Color Text styles/, 'Sand');
  await page.getByText(/This color combination may be hard for people to read/).waitFor();
  await page.getByRole('button', { name: 'More options' }).first().tap();
  // The reset has to take the text colour out of the post, not just out of the panel.
  await page.getByRole('menuitem', { name: 'Reset all' }).tap();
  expect(await getPost(page)).not.toContain('"textColor"');
  expect(await findBarriers(page, 'section', {})).toEqual([]);
});

test('a space is shown on the block while somebody is about to change it', async ({ visit }) => {
  const page = await visit('ios', sample);
  const shown = page.locator('.block-editor__padding-visualizer');
  await group(page, 'One').focus();
  const padding = page.getByRole('slider', { name: 'All sides padding' });
  await padding.press('ArrowRight');
  const [block, frame] = await Promise.all([group(page, 'One').boundingBox(), shown.boundingBox()]);
  // The frame covers the block exactly, edge to edge, and shows the padding as its own border.
  expect(frame).toEqual(block);
  // What comes first in the block stays the first there.
  expect((await getBox(page, 'One')).y).toBe(block!.y + 12);
  // One step of the slider is 12 pixels here: the text starts 12 below the block's top, and the
  // frame's border is just as thick.
  expect(await shown.evaluate((element) => getComputedStyle(element).borderWidth)).toBe('12px');
  // Once the focus has left the slider for another control, the frame has to go.
  await page.keyboard.press('Tab');
  await page.getByRole('checkbox').focus();
  await expect.poll(() => shown.count()).toBe(0);
});

test('a block is dragged into a container and into a row, by mouse and by touch', async ({
  visit,
}) => {
  const page = await visit('android', sample);
  /** The words of the first two groups. */
  const getGroups = async () => {
    // A closing comment ends each group, so the first two pieces are the first two groups. This
    // works as long as no group lies inside another one there.
    const groups = (await getPost(page)).split('<!-- /qz:group -->').slice(0, 2);
    // Takes each capitalized word that stands right before a tag, and joins them in the order of
    // the post, as in One Three.
    return groups.map((html) => html.match(/[A-Z]\w+(?=<)/g)?.join(' '));
  };
  const handle = page.locator('.page-drag-handle');
  // A point near the left edge and 70 percent down the text. With a top of 100 and a height of 20
  // that is 114, in the lower half, which in a stack means a drop behind the text.
  const getPlace = async (text: string) => {
    const { x, y, height } = await getBox(page, text);
    return [x + 4, y + height * 0.7] as const;
  };
  // Measured at each call, because the blocks have moved by the time of the second drag.
  const getHandle = async () => {
    const { x, y, width, height } = (await handle.boundingBox())!;
    return [x + width / 2, y + height / 2] as const;
  };
  await paragraph(page, 'Two').focus();
  await page.mouse.move(...(await getHandle()));
  await page.mouse.down();
  await page.mouse.move(...(await getPlace('Four')));
  const line = (await page.locator('.page-drop-line').boundingBox())!;
  const [four, five] = [await getBox(page, 'Four'), await getBox(page, 'Five')];
  // The line belongs in the gap between Four and Five; it may reach up to 2 pixels into Four.
  expect(line.y).toBeGreaterThan(four.y + four.height - 2);
  expect(line.y).toBeLessThan(five.y);
  await page.mouse.up();
  expect(await getGroups()).toEqual(['One Three', 'Four Two Five Six']);

  await group(page, 'Four').focus();
  await page.getByRole('radio', { name: 'Horizontal' }).tap();
  await paragraph(page, 'One').focus();
  // In a row it is the horizontal place that counts. The point lies 4 pixels from the left edge of
  // Two, so One lands before Two, although the same point in a stack would mean behind it.
  await drag(page, { from: await getHandle(), to: await getPlace('Two') });
  expect(await getGroups()).toEqual(['Three', 'Four One Two Five Six']);
});
