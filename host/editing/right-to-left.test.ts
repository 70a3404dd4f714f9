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

test('a picture and a file stand in Arabic where the site has them, and a number at the right', async ({
  open,
}) => {
  const picture = block(
    'image',
    '<figure class="qz-block-image alignleft is-resized"><img src="media/harbour.svg" alt="Boats" width="90"/></figure>',
    { width: 90, align: 'left' },
  );
  const file = block(
    'file',
    '<div class="qz-block-file"><a href="a.pdf">جدول</a><a href="a.pdf" class="qz-block-file__button qz-element-button" download>تنزيل</a></div>',
    { href: 'a.pdf' },
  );
  const { page } = await open('android', post(picture, file, p('2024')), { locale: 'ar' });
  const isAtRight = (place: Locator) =>
    place.evaluate((element) => {
      const range = new Range();
      range.selectNodeContents(element);
      const { left, right } = range.getBoundingClientRect();
      return left + right > innerWidth;
    });
  const places = [
    page.getByRole('group', { name: 'Boats' }),
    ...['جدول', '2024'].map((text) => page.getByText(text)),
  ];
  await expect.poll(() => Promise.all(places.map(isAtRight))).toEqual([false, true, true]);
});
