import { expect } from 'vitest';
import type { Phone } from '@/platform/device';
import { theme } from '../site/theme';
import { block, heading, p, phones, post, test } from '../testing';
import { findBarriers } from '../testing/barriers';
import { tapTwice } from '../testing/finger';
import { findResting } from '../testing/hold';

const texts = post(
  heading('What to bring'),
  block('code', '<pre class="qz-block-code"><code>shoes</code></pre>'),
);

const ways: readonly (readonly [phone: Phone, ...buttons: string[]])[] = [
  ['ios', 'Change heading level'],
  ['ios', 'Open Settings', 'HTML anchor'],
  ['android', 'Open Settings', 'Font Size'],
  ['android', 'Help button'],
  ['ios', 'Add block'],
];

test.for(ways)('a screen reader finds its way on %s: %s', async ([phone, ...buttons], { open }) => {
  const { page } = await open(phone, texts, theme);
  await page.getByText('What to bring').click();
  for (const name of buttons) {
    await page.getByRole('button', { name }).first().click();
    // The screen before has to have gone.
    await findResting(page.locator('[aria-modal]').last());
    expect(await findBarriers(page)).toEqual([]);
  }
});

test.for(phones)(
  'a second quick tap leaves open what the first has opened on %s',
  async (phone, { open }) => {
    const image = '<figure class="qz-block-image"><img src="media/harbour.svg" alt=""/></figure>';
    const { page, button, press } = await open(phone, block('image', image));
    await press(/^Image Block/);
    const sheet = page.locator('[aria-modal=true]');
    for (const [opener, choice] of [
      ['Open Block Actions Menu', 'Duplicate block'],
      ['Open Settings', 'Alt Text'],
      ['Add block', 'Paragraph'],
    ]) {
      await tapTwice(page, await findResting(button(opener)), '[aria-modal=true]');
      await findResting(sheet.getByText(choice, { exact: true }));
      await page.keyboard.press('Escape');
      await sheet.waitFor({ state: 'detached' });
    }
  },
);

test.for(phones)(
  'a second quick tap on what one has chosen leaves the caret alone on %s',
  async (phone, { open }) => {
    const { page, html, press } = await open(phone, post(...Array(20).fill(p('One'))));
    await page.getByText('One').first().tap();
    await press('Add block');
    const tile = page.getByRole('button', { name: 'Heading block' });
    await tapTwice(page, await findResting(tile), 'body:not(:has([aria-modal=true]))');
    await page.keyboard.type('Two');
    await expect.poll(html).toContain('Two</h2>');
  },
);

test('a menu takes no touch on its way', async ({ open }) => {
  const { page, press } = await open('android', p('One'));
  await page.getByText('One').tap();
  await press('Open Block Actions Menu');
  const entry = page.getByRole('button', { name: 'Duplicate block' });
  const at = await findResting(entry);
  await page.keyboard.press('Escape');
  await entry.waitFor({ state: 'detached' });

  await press('Open Block Actions Menu');
  const met = await page.evaluate(async ([x, y]) => {
    const met = new Set<string | null | undefined>();
    while (!met.has('Duplicate block')) {
      await new Promise(requestAnimationFrame);
      const touched = document.elementFromPoint(x, y)!;
      if (touched.closest('[aria-modal]')) met.add(touched.closest('[role=button]')?.textContent);
    }
    return [...met];
  }, at);
  expect(met.filter(Boolean)).toEqual(['Duplicate block']);
});

test('settings open without a touch, and a picture is described at once', async ({ open }) => {
  const image = '<figure class="qz-block-image"><img src="media/harbour.svg" alt=""/></figure>';
  const { page, html, button, press } = await open('ios', block('image', image));
  for (const name of [/^Image Block/, 'Open Settings']) {
    await button(name).focus();
    await page.keyboard.press('Enter');
  }
  await findResting(page.getByText('Alt Text', { exact: true }));
  await press(/^Alt Text/);
  await expect.poll(() => page.evaluate(() => document.activeElement?.tagName)).toBe('TEXTAREA');
  await page.keyboard.type('Boats');
  await expect.poll(html).toContain('alt="Boats"');
});

test('settings that all fit don’t scroll', async ({ open }) => {
  const { page, button, press } = await open('ios', p('One'), theme);
  await page.getByText('One').tap();
  await press('Open Settings');
  const row = button(/^Background/);
  const at = await findResting(row);
  await page.mouse.move(...at);
  await page.mouse.wheel(0, 50);
  expect(await findResting(row)).toEqual(at);
});

test('on a wide screen, a tap to the side of a sheet closes it', async ({ open }) => {
  const { page, press, waitForCaret } = await open('ios', p('One'));
  await page.setViewportSize({ width: 844, height: 390 });
  await page.getByText('One').tap();
  await press('Add block');
  const sheet = page.locator('[aria-modal=true]');
  await findResting(sheet.getByText('Paragraph', { exact: true }));
  await page.touchscreen.tap(800, 200);
  await sheet.waitFor({ state: 'detached' });
  await waitForCaret();
});
