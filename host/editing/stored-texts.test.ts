import { expect } from 'vitest';
import { block, list, p, phones, post, test } from '../testing';

const heading = block('heading', '<h3 class="qz-block-heading">One</h3>', { level: 3 });
const quote = block(
  'quote',
  `<blockquote class="qz-block-quote">${p('Two')}<cite>Ann</cite></blockquote>`,
);
const stored = post(heading, quote, list('<p>Three</p><p>more of it</p>'));

test.for(phones)(
  'whoever takes back letters and an Enter has the text as it was stored on %s',
  async (phone, { open }) => {
    const { page, html } = await open(phone, stored);
    const { keyboard } = page;
    for (const [text, keys, typed] of [
      ['One', ['Home'], 'xyOne'],
      ['Ann', ['End'], 'Annxy'],
      ['Three', ['Home', 'ArrowRight'], 'Txyhree'],
      ['Three', ['End'], 'Threexy'],
    ] as const) {
      const words = page.getByText(text, { exact: true });
      // The first touch goes to the list.
      await words.click({ force: true });
      await words.click();
      for (const key of keys) await keyboard.press(key);
      await keyboard.type('xy');
      await expect.poll(html).toBe(stored.replace(text, typed));
      await keyboard.press('Backspace');
      await keyboard.press('Backspace');
      await expect.poll(html).toBe(stored);
      await keyboard.press('Enter');
      await expect.poll(html).not.toBe(stored);
      await keyboard.press('Backspace');
      await expect.poll(html).toBe(stored);
    }
  },
);
