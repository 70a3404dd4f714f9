/*
 * Drives the samples of the style panels in a browser page, one sample to a test. Two outcomes are
 * compared: the style that the sample reported last, and the computed CSS of the box that wears
 * it. The look is often polled, because it follows a change only after rendering. Each test also
 * looks for barriers while its controls are open.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { test } from '../testing';
import { findBarriers } from '../testing/barriers';
import { press } from '../testing/press';

/** In the panel, not in what wears the style. */
const findAllBarriers = (page: Page) => findBarriers(page, 'section', {});
/** The members that the last change left, without those that were taken away. */
const getStyle = (page: Page) =>
  page.evaluate(() => JSON.parse(JSON.stringify(controls.reports.at(-1) ?? null)));
/**
 * The property goes in as an argument because the callback runs in the page, where the variables
 * of the test don't exist.
 */
const getLook = (page: Page, property: string) =>
  page
    .locator('.wearer')
    .evaluate((element, name) => getComputedStyle(element).getPropertyValue(name), property);

test('texts get another look, and that of the theme again', async ({ visit }) => {
  const page = await visit('ios', 'controls.html?sample=typography-panel');
  // Without `exact`, a name would also match as a part of a longer one.
  const font = page.getByRole('combobox', { name: 'Font', exact: true });
  // What the theme gives.
  expect(await font.locator(':checked').textContent()).toBe('Book');
  await font.selectOption('Sign');
  await page.getByRole('combobox', { name: 'Size' }).selectOption('Large');
  // One choice sets two members: the style becomes italic and the weight 700.
  await page.getByRole('combobox', { name: 'Appearance' }).selectOption('Bold Italic');
  const uppercase = page.getByRole('button', { name: 'Uppercase' });
  await uppercase.tap();
  expect(await getStyle(page)).toEqual({
    typography: {
      fontFamily: 'var:preset|font-family|sign',
      fontSize: 'var:preset|font-size|large',
      fontStyle: 'italic',
      fontWeight: '700',
      textTransform: 'uppercase',
    },
  });
  // The key goes to the button that was tapped last and takes the capitals away again, as the
  // `none` below shows.
  await page.keyboard.press('Enter');
  await page.getByRole('slider', { name: 'Font size' }).focus();
  await page.keyboard.press('ArrowRight');
  // The `font` shorthand gives style, weight and size in one string. It says nothing of capitals,
  // so those are asked for separately.
  await expect.poll(() => getLook(page, 'font')).toMatch(/^italic 700 33px/);
  expect(await getLook(page, 'text-transform')).toBe('none');
  expect(await findAllBarriers(page)).toEqual([]);

  await page.getByRole('button', { name: 'More options' }).tap();
  await page.getByRole('menuitem', { name: 'Reset all' }).tap();
  // The group stays behind empty: its members are undefined, and the way through JSON drops them.
  // With nothing set, the theme's font is the chosen one again.
  expect(await getStyle(page)).toEqual({ typography: {} });
  expect(await font.locator(':checked').textContent()).toBe('Book');
});

test('space comes from the theme or in a length of its own, for all sides or each', async ({
  visit,
}) => {
  const page = await visit('android', 'controls.html?sample=dimensions-panel&scheme=dark');
  const padding = page.getByRole('group', { name: 'Padding' });
  const margin = page.getByRole('slider', { name: 'All sides margin' });
  // The handle stands there already.
  await margin.tap({ position: { x: 4, y: 22 } });
  // Tapping where the handle already rests still writes a value: zero for top and bottom, and
  // nothing for left and right.
  expect(await getStyle(page)).toEqual({ spacing: { margin: { top: '0', bottom: '0' } } });

  await padding.getByRole('slider').press('ArrowRight');
  // While the sides are linked, one slider sets all four, which the shorthand sums up in a single
  // length.
  await expect.poll(() => getLook(page, 'padding')).toBe('40px');
  await padding.getByRole('button', { name: 'Unlink sides' }).tap();
  // Unlinked, each side has such a button, and the first belongs to the top.
  await padding.getByRole('button', { name: 'Set custom size' }).first().tap();
  await page.getByRole('spinbutton', { name: 'Top padding' }).fill('3');
  // The shorthand names the top, then left and right together, then the bottom. The 3 that was
  // typed has become 48px, so it counts in a unit of 16px; the other sides keep their 40px.
  await expect.poll(() => getLook(page, 'padding')).toBe('48px 40px 40px');
  expect(await findAllBarriers(page)).toEqual([]);

  const height = page.getByRole('group', { name: 'Min. height' });
  await height.getByRole('spinbutton').fill('24');
  // Another unit converts the number instead of keeping it: 24 at 16px to an em gives 1.50em.
  await height.getByRole('combobox').selectOption('em');
  expect(await getStyle(page)).toMatchObject({ dimensions: { minHeight: '1.50em' } });
  await page.getByRole('radio', { name: 'Fixed' }).tap();
  await page.getByRole('spinbutton', { name: 'Width' }).fill('90');
  await page.getByRole('radio', { name: 'Fill' }).tap();
  // Filling clears the width of 90 that was typed before. It is left as null, which JSON keeps,
  // and not as undefined, which would be missing here.
  expect(await getStyle(page)).toMatchObject({ layout: { selfStretch: 'fill', flexSize: null } });
});

test('each side of a border has a colour, and each corner is round by itself', async ({
  visit,
}) => {
  const page = await visit('ios', 'controls.html?sample=border-panel&scheme=dark');
  // Sides are found by the start of the button's name, which may go on after it. Escape closes the
  // colours, so that the next side can be tapped.
  const choose = async (side: RegExp, color: string) => {
    await page.getByRole('button', { name: side }).tap();
    await page.getByRole('button', { name: color }).tap();
    await page.keyboard.press('Escape');
  };
  // Width and colour are set while the sides are linked, so that all four have both when they are
  // parted. After that, a change of the left side must leave the other three alone.
  await page.getByRole('spinbutton', { name: 'All sides Width' }).fill('3');
  await choose(/^All sides/, 'Coral');
  await page.getByRole('button', { name: 'Unlink sides' }).tap();
  await choose(/^Left/, 'Sea');
  await page.getByRole('button', { name: 'Unlink radii' }).tap();
  await page.getByRole('spinbutton', { name: 'Top left' }).fill('20');
  const coral = { color: 'var:preset|color|coral', width: '3px' };
  // Only one corner was typed, yet all four are written out once the radii are unlinked; the other
  // three have the 6px from before.
  expect(await getStyle(page)).toEqual({
    border: {
      top: coral,
      right: coral,
      bottom: coral,
      left: { color: 'var:preset|color|sea', width: '3px' },
      radius: { topLeft: '20px', topRight: '6px', bottomLeft: '6px', bottomRight: '6px' },
    },
  });
  await expect.poll(() => getLook(page, 'border-left')).toBe('3px solid rgb(31, 127, 155)');
  // Three lengths stand for the top left, then top right and bottom left together, then the bottom
  // right.
  expect(await getLook(page, 'border-radius')).toBe('20px 6px 6px');
  expect(await findAllBarriers(page)).toEqual([]);
});

test('colours are chosen for the ground and for links', async ({ visit }) => {
  const page = await visit('android', 'controls.html?sample=color-panel');
  // Looks for barriers while the colours are still open, and only then closes them. The next item
  // can't be reached before that.
  const choose = async (item: string, tab: string, color: string) => {
    await press(page, `Color ${item} styles`);
    await page.getByRole('tab', { name: tab }).tap();
    await press(page, color);
    expect(await findAllBarriers(page)).toEqual([]);
    await page.keyboard.press('Escape');
  };
  await choose('Background', 'Solid', 'Foam');
  await choose('Link', 'Hover', 'Coral');
  // The gradient takes the place of the plain colour: Foam, chosen two steps earlier, is no longer
  // in the style below, while the colour of the links is untouched.
  await choose('Background', 'Gradient', 'Sea to sand');
  expect(await getStyle(page)).toEqual({
    color: { gradient: 'var:preset|gradient|sea-to-sand' },
    elements: { link: { ':hover': { color: { text: 'var:preset|color|coral' } } } },
  });
  await page.getByRole('button', { name: 'More options' }).tap();
  await page.getByRole('menuitem', { name: 'Reset Background' }).tap();
  // A gradient is computed as a background image, so `none` means that it is gone.
  await expect.poll(() => getLook(page, 'background-image')).toBe('none');
});

test('a shadow is chosen by its look, and taken away by another press', async ({ visit }) => {
  const page = await visit('ios', 'controls.html?sample=effects-panel&scheme=dark');
  await page.getByRole('button', { name: 'Shadow' }).tap();
  const near = page.getByRole('button', { name: 'Near' });
  // What the theme gives.
  expect(await near.getAttribute('aria-pressed')).toBe('true');
  const edge = page.getByRole('button', { name: 'Edge' });
  await edge.tap();
  // The shadow is stored as its CSS value, not as a reference to a preset as colours and fonts
  // are.
  expect(await getStyle(page)).toEqual({ shadow: '4px 4px 0 #1d2b36' });
  expect(await findAllBarriers(page)).toEqual([]);
  // Pressing the chosen shadow again removes it from the style, which brings back the theme's
  // shadow as the pressed one.
  await edge.tap();
  expect(await getStyle(page)).toEqual({});
  expect(await near.getAttribute('aria-pressed')).toBe('true');
});

test('a picture gets two colours: those of the theme, or others', async ({ visit }) => {
  const page = await visit('android', 'controls.html?sample=filters-panel');
  await page.getByRole('button', { name: 'Duotone' }).tap();
  await page.getByRole('button', { name: 'Dusk' }).tap();
  expect(await getStyle(page)).toEqual({ filter: { duotone: 'var:preset|duotone|dusk' } });
  // The computed filter points to an element by its id, so only that part of it is compared.
  expect(await getLook(page, 'filter')).toContain('#duotone');
  // Changing one of the two colours turns the reference to the preset into a pair of plain
  // colours. Only the second was chosen here; the first is carried over.
  await page.getByRole('button', { name: /^Highlights/ }).tap();
  await page.getByRole('button', { name: 'Sand' }).tap();
  expect(await getStyle(page)).toEqual({ filter: { duotone: ['#2b1d42', '#ecd9b0'] } });
  expect(await findAllBarriers(page)).toEqual([]);
  await page.keyboard.press('Escape');
  await page.getByRole('button', { name: 'None' }).tap();
  // Choosing none writes a value of its own instead of removing the member, unlike the shadow
  // above.
  expect(await getStyle(page)).toEqual({ filter: { duotone: 'unset' } });
});

test('CSS that can’t be read is kept, and marked until it can', async ({ visit }) => {
  const page = await visit('ios', 'controls.html?sample=advanced-panel');
  const field = page.getByRole('textbox', { name: 'Additional CSS' });
  const mark = page.getByRole('button', { name: 'There is an error with your CSS structure.' });
  // The closing brace is left out on purpose. No mark appears while the field is being written in,
  // only once Tab has left it.
  await field.fill('.wearer { color: red');
  expect(await mark.count()).toBe(0);
  await page.keyboard.press('Tab');
  await mark.tap();
  await page.getByRole('tooltip').waitFor();
  expect(await findBarriers(page, 'details', {})).toEqual([]);
  // The broken text is reported as it was typed, so nothing is lost while it can't be read.
  expect(await getStyle(page)).toEqual({ css: '.wearer { color: red' });
  await field.press('End');
  await page.keyboard.type('}');
  // The mark goes as soon as the brace is there, without leaving the field again.
  await expect.poll(() => mark.count()).toBe(0);
  expect(await getLook(page, 'color')).toBe('rgb(255, 0, 0)');
});
