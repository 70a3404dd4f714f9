import { expect } from 'vitest';
import { list, phones, test } from '../testing';

test.for(phones)('a long list can be read to its end on %s', async (phone, { open }) => {
  const items = Array.from({ length: 90 }, (_, index) => `Item ${index}`);
  const { page } = await open(phone, list(...items));
  const scroller = page.getByLabel('block-list').first();
  async function readOn() {
    await scroller.evaluate((scroller) => scroller.scrollBy(0, 600));
    return page.getByText(items.at(-1)!).count();
  }
  await expect.poll(readOn).toBe(1);
});
