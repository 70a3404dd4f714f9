import { expect } from 'vitest';
import { block, p, phones, post, test } from '../testing';
import { addBlock } from '../testing/add-block';

const props = { capabilities: { layoutGridBlock: true } };

const column = (inner = '', padding = 'none') =>
  block(
    'vantrel/layout-grid-column',
    `<div class="qz-block-vantrel-layout-grid-column qz-block-vantrel-layout-grid__padding-${padding}">${inner}</div>`,
    padding === 'none' ? undefined : { padding },
  );

const twoColumns = {
  column1DesktopSpan: 6,
  column1TabletSpan: 4,
  column1MobileSpan: 4,
  column2DesktopSpan: 6,
  column2TabletSpan: 4,
  column2MobileSpan: 4,
};
const classesOfTwo =
  'column1-desktop-grid__span-6 column1-desktop-grid__row-1 column2-desktop-grid__span-6 column2-desktop-grid__start-7 column2-desktop-grid__row-1 column1-tablet-grid__span-4 column1-tablet-grid__row-1 column2-tablet-grid__span-4 column2-tablet-grid__start-5 column2-tablet-grid__row-1 column1-mobile-grid__span-4 column1-mobile-grid__row-1 column2-mobile-grid__span-4 column2-mobile-grid__row-2';
const grid = (attributes: object | undefined, classes: string, ...columns: readonly string[]) =>
  block(
    'vantrel/layout-grid',
    `<div class="qz-block-vantrel-layout-grid alignfull ${classes}">${post(...columns)}</div>`,
    attributes,
  );

test.for(phones)('a grid is added, filled and undone on %s', async (phone, { open }) => {
  const editor = await open(phone, '', props);
  const { page, html, press, undoAll } = editor;
  await addBlock(editor, 'Layout Grid');
  const add = page.getByTestId('appender-button');
  await press('Two block', /^Column Block. Row 1/, add, 'Paragraph block');
  await page.keyboard.type('One');
  await expect.poll(html).toBe(grid(twoColumns, classesOfTwo, column(p('One')), column()));
  await undoAll();
  expect(await html()).toBe('');
});

test('another number of columns leaves the settings open, and an undo brings back what has gone', async ({
  open,
}) => {
  const before = grid(undefined, classesOfTwo, column(p('One')), column(p('Two'), 'small'));
  const { page, content, html, press, button } = await open('ios', before, props);
  expect(await content()).toMatchObject({ html: before, changed: false });
  await page.getByLabel(/^Layout Grid Block/).tap({ position: { x: 100, y: 3 } });
  await press('Open Settings', 'One block');
  await expect.poll(() => button('One').getAttribute('aria-pressed')).toBe('true');
  await expect.poll(html).not.toContain('Two');
  await press('Three block');
  await expect
    .poll(async () => (await html()).split('<!-- /qz:vantrel/layout-grid-column').length)
    .toBe(4);
  await page.keyboard.press('Escape');
  await press('Undo', 'Undo');
  await expect.poll(html).toBe(before);
});

test('a column has a padding and a height of its own', async ({ open }) => {
  const before = grid(
    { verticalAlignment: 'center' },
    `${classesOfTwo} are-vertically-aligned-center`,
    column(p('One')),
    column(p('Two')),
  );
  const { page, html, press } = await open('android', before, props);
  await page.getByLabel(/^Layout Grid Block/).tap({ position: { x: 100, y: 3 } });
  await page
    .getByLabel(/^Column Block/)
    .last()
    .tap({ position: { x: 100, y: 3 } });
  await press('Align bottom', 'Open Settings', /^Padding/, 'Large');
  await page.keyboard.press('Escape');
  await expect
    .poll(html)
    .toBe(
      grid(
        { verticalAlignment: null },
        classesOfTwo,
        column(p('One')),
        column(p('Two'), 'large')
          .replace('"}', '","verticalAlignment":"bottom"}')
          .replace('large">', 'large is-vertically-aligned-bottom">'),
      ),
    );
  await press('Undo', 'Undo');
  await expect.poll(html).toBe(before);
});
