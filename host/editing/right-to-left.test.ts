import type { Locator } from 'playwright-core';
import { expect } from 'vitest';
import { block, p, phones, post, test } from '../testing';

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

test('media go to the side that their button names in Arabic', async ({ open }) => {
  const media = block(
    'media-text',
    `<div class="qz-block-media-text alignwide"><figure class="qz-block-media-text__media"><img src="media/harbour.svg" alt="Boats"/></figure><div class="qz-block-media-text__content">${p('Words')}</div></div>`,
    { mediaType: 'image', isStackedOnMobile: false },
  );
  const { page, press } = await open('android', media, { locale: 'ar' });
  const leftOf = async (place: Locator) => (await place.boundingBox())!.x;
  const isLeft = async () =>
    (await leftOf(page.getByLabel('Boats'))) < (await leftOf(page.getByText('Words')));
  expect(await isLeft()).toBe(false);
  await press(/^كتلة وسائط ونص/, 'إظهار الوسائط على اليسار');
  await expect.poll(isLeft).toBe(true);
});
