import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { HostProps } from '@/startup';
import { theme } from '../site/theme';
import { phones, test } from '../testing';
import { findBarriers } from '../testing/barriers';
import { drag } from '../testing/finger';

const P = (text: string, attributes = '', html = '') =>
  `<!-- qz:paragraph ${attributes && `${attributes} `}-->\n<p${html}>${text}</p>\n<!-- /qz:paragraph -->`;

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' });
const tap = (page: Page, ...names: readonly (string | RegExp)[]) =>
  names.reduce((before, name) => before.then(() => button(page, name).tap()), Promise.resolve());
const html = async (page: Page) => (await page.evaluate(() => host.content())).html;

async function open(page: Page, post: string, props: HostProps = theme) {
  await page.evaluate((props) => host.start(props), { ...props, initialData: post });
  await page.getByText('Hi', { exact: true }).tap();
  await tap(page, 'Open Settings');
}

async function closeSheet(page: Page) {
  await page.touchscreen.tap(200, 70);
  await page.getByTestId('block-settings-modal').waitFor({ state: 'detached' });
}

async function dragHue(page: Page) {
  const bar = page.getByRole('slider', { name: 'Hue' });
  // Waits until it has come up and takes touches.
  await bar.click({ trial: true });
  const { x, y, width, height } = (await bar.boundingBox())!;
  const middle = y + height / 2;
  await drag(page, { from: [x + 10, middle], to: [x + width / 2, middle] });
}

test.for(phones)(
  'a text gets its colours, each in a step, on %s',
  async (phone, { open: start }) => {
    const page = await start(phone);
    await open(page, P('Hi'));
    expect(await findBarriers(page)).toEqual([]);
    await tap(page, /^Text,/, 'Sand', 'Go back');
    const sand = P('Hi', '{"textColor":"sand"}', ' class="has-sand-color has-text-color"');
    await expect.poll(() => html(page)).toBe(sand);
    await tap(page, /^Background,/, 'Foam', 'Go back');
    await page.getByText('Try using a brighter background color').waitFor();
    const both = ' class="has-sand-color has-foam-background-color has-text-color has-background"';
    await expect
      .poll(() => html(page))
      .toBe(P('Hi', '{"backgroundColor":"foam","textColor":"sand"}', both));
    await tap(page, /^Text,/);
    expect(await button(page, 'Sand').getAttribute('aria-pressed')).toBe('true');
    expect(await findBarriers(page)).toEqual([]);
    await tap(page, 'Reset');
    await closeSheet(page);
    await page.keyboard.type('!');
    const ground = ' class="has-foam-background-color has-background"';
    await expect.poll(() => html(page)).toMatch(P('Hi!', '{"backgroundColor":"foam"}', ground));
    await tap(page, 'Undo', 'Undo', 'Undo');
    await expect.poll(() => html(page)).toBe(sand);
    await tap(page, 'Undo');
    await expect.poll(() => html(page)).toBe(P('Hi'));
    expect(await button(page, 'Undo').isEnabled()).toBe(false);
  },
);

const sea = P('Hi', '{"textColor":"sea"}', ' class="has-sea-color has-text-color"');

test.for([
  ['ios', 'Cancel', (page: Page) => tap(page, 'Cancel').then(() => closeSheet(page))],
  ['android', 'the back button', (page: Page) => page.keyboard.press('Escape')],
  ['ios', 'a tap outside', closeSheet],
] as const)(
  'a colour that was tried out is gone on %s after %s',
  async ([phone, , leave], { open: start }) => {
    const page = await start(phone);
    await open(page, sea);
    await tap(page, /^Text,/, 'Custom');
    await dragHue(page);
    expect(await html(page)).toContain('"style":{"color":{"text":"#');
    await leave(page);
    await page.getByTestId('block-settings-modal').waitFor({ state: 'detached' });
    await expect.poll(() => html(page)).toBe(sea);
    expect(await button(page, 'Undo').isEnabled()).toBe(false);
  },
);

test('a colour that is applied is one step, however often it changed', async ({ open: start }) => {
  const page = await start('android');
  await open(page, sea);
  await tap(page, /^Text,/, 'Custom', 'Apply');
  await expect.poll(() => html(page)).toBe(sea);
  await tap(page, 'Custom');
  await dragHue(page);
  await dragHue(page);
  await tap(page, 'Apply');
  await closeSheet(page);
  await expect
    .poll(() => html(page))
    .toMatch(
      /^<!-- qz:paragraph {"style":{"color":{"text":"(#\w{6})"}}} -->\n<p class="has-text-color" style="color:\1">/,
    );
  await tap(page, 'Undo');
  await expect.poll(() => html(page)).toBe(sea);
  expect(await button(page, 'Undo').isEnabled()).toBe(false);
});

test('what can’t be read is shown as it is, and stays', async ({ open: start }) => {
  const page = await start('android');
  const color = { text: 'linear-gradient(var(', background: 5 };
  const post = P(
    'Hi',
    JSON.stringify({ textColor: 'lost', style: { color } }),
    ' class="has-lost-color has-text-color has-background" style="color:linear-gradient(var(;background-color:5px"',
  );
  const palette = {
    theme: [
      { slug: 'a', name: {} },
      { slug: 'b', color: 7 },
      { slug: 'c', color: '#c00' },
    ],
  };
  await open(page, post, { rawStyles: '{}', rawFeatures: JSON.stringify({ color: { palette } }) });
  const before = await html(page);
  await tap(page, 'Text, var:preset|color|lost');
  await button(page, 'Unlabeled color. #c00').waitFor();
  await expect.poll(() => html(page)).toBe(before);
});
