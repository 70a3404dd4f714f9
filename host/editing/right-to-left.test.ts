import { expect } from 'vitest';
import { block, phones, post, test } from '../testing';

const list = block('list', `<ol>${block('list-item', '<li>واحد</li>')}</ol>`, { ordered: true });
const search = block('search');

test.for(phones)('everything starts at the right in Arabic on %s', async (phone, { open }) => {
  const { page, start } = await open(phone);
  const middleOf = async (selector: string) => {
    const { x, width } = (await page.locator(selector).boundingBox())!;
    return x + width / 2;
  };
  const icon = '[role=toolbar] svg';
  for (const locale of ['en', 'ar']) {
    await start(post(list, search), { locale });
    const [number, text, firstTool, secondTool] = await Promise.all(
      ['text=/1\\./', 'text="واحد"', `${icon} >> nth=0`, `${icon} >> nth=1`].map(middleOf),
    );
    const hint = await page.locator('input').evaluate((field) => getComputedStyle(field).direction);
    expect([number > text, firstTool > secondTool, hint === 'rtl']).toEqual(
      Array(3).fill(locale === 'ar'),
    );
  }
});
