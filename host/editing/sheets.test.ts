import { expect } from 'vitest';
import type { Phone } from '@/platform/device';
import { theme } from '../site/theme';
import { phones, test } from '../testing';
import { findBarriers } from '../testing/barriers';
import { tapTwice } from '../testing/finger';
import { findResting } from '../testing/hold';

const post = `<!-- qz:heading -->
<h2 class="qz-block-heading">What to bring</h2>
<!-- /qz:heading -->

<!-- qz:code -->
<pre class="qz-block-code"><code>shoes</code></pre>
<!-- /qz:code -->`;

const ways: readonly (readonly [phone: Phone, ...buttons: string[]])[] = [
  ['ios', 'Change heading level'],
  ['ios', 'Open Settings', 'HTML anchor'],
  ['android', 'Open Settings', 'Font Size'],
  ['android', 'Help button'],
  ['ios', 'Add block'],
];

test.for(ways)('a screen reader finds its way on %s: %s', async ([phone, ...buttons], { open }) => {
  const page = await open(phone);
  await page.evaluate((props) => host.start(props), { ...theme, initialData: post });
  await page.getByText('What to bring').click();
  for (const name of buttons) {
    await page.getByRole('button', { name }).first().click();
    // The screen before has to have faded.
    await page.waitForTimeout(400);
    expect(await findBarriers(page)).toEqual([]);
  }
});

test.for(phones)(
  'a second quick tap leaves open what the first has opened on %s',
  async (phone, { open }) => {
    const page = await open(phone);
    await page.evaluate(() => host.start());
    await page.getByRole('button', { name: /^Image Block/ }).click();
    const button = (name: string) => page.getByRole('button', { name, exact: true });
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
