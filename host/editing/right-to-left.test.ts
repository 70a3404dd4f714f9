import { expect } from 'vitest';
import { phones, test } from '../testing';

const list =
  '<!-- qz:list {"ordered":true} -->\n<ol><!-- qz:list-item -->\n<li>واحد</li>\n<!-- /qz:list-item --></ol>\n<!-- /qz:list -->';

test.for(phones)('everything starts at the right in Arabic on %s', async (phone, { open }) => {
  const page = await open(phone);
  const middleOf = async (selector: string) => {
    const { x, width } = (await page.locator(selector).boundingBox())!;
    return x + width / 2;
  };
  const icon = '[role=toolbar] svg';
  for (const locale of ['en', 'ar']) {
    await page.evaluate((props) => host.start(props), { initialData: list, locale });
    const [number, text, firstTool, secondTool] = await Promise.all(
      ['text=/1\\./', 'text="واحد"', `${icon} >> nth=0`, `${icon} >> nth=1`].map(middleOf),
    );
    expect([number > text, firstTool > secondTool]).toEqual(Array(2).fill(locale === 'ar'));
  }
});
