import { expect } from 'vitest';
import { phones, test } from '../testing';
import { addBlock } from '../testing/add-block';

const text = (text: string) => `<!-- qz:paragraph -->\n<p>${text}</p>\n<!-- /qz:paragraph -->`;
const column = (inner: string, width: string) =>
  `<!-- qz:column {"width":"${width}"} -->\n<div class="qz-block-column" style="flex-basis:${width}">${inner}</div>\n<!-- /qz:column -->`;
const columns = (...inner: string[]) =>
  `<!-- qz:columns -->\n<div class="qz-block-columns">${inner.join('\n\n')}</div>\n<!-- /qz:columns -->`;

test.for(phones)('a post of two columns gets a third on %s', async (phone, { open }) => {
  const page = await open(phone);
  const post = columns(column(text('One'), '33.33%'), column(text('Two'), '66.66%'));
  await page.evaluate((initialData) => host.start({ initialData }), post);
  const content = () => page.evaluate(() => host.content());
  expect(await content()).toMatchObject({ html: post, changed: false });

  await page.getByLabel(/^Columns Block/).click({ position: { x: 30, y: 5 } });
  await page.getByRole('button', { name: 'Open Settings' }).click();
  await page.getByTestId('Increment').first().click();
  await page.keyboard.press('Escape');
  await expect
    .poll(async () => (await content()).html)
    .toBe(
      columns(column(text('One'), '22.22%'), column(text('Two'), '44.45%'), column('', '33.33%')),
    );
  await page.getByRole('button', { name: 'Undo' }).click();
  await expect.poll(async () => (await content()).html).toBe(post);
});

test('new columns begin with a chosen layout, and can be undone', async ({ open }) => {
  const page = await open('ios');
  await page.evaluate(() => host.start({ initialData: '' }));
  await addBlock(page, 'Columns');
  await page.getByRole('button', { name: '33 / 33 / 33 block' }).click();
  const html = async () => (await page.evaluate(() => host.content())).html;
  await expect.poll(async () => (await html()).match(/<!-- qz:column /g)?.length).toBe(3);
  const undo = page.getByRole('button', { name: 'Undo' });
  while (await undo.isEnabled()) await undo.click();
  expect(await html()).toBe('');
});

test('columns are as wide as they are kept, and go on in a next line on a small tablet', async ({
  open,
}) => {
  const page = await open('ios');
  const widths = ['10%', '40%', '10%', '40%'];
  const row = columns(...widths.map((width, index) => column(text(`Text ${index}`), width)));
  const post = row
    .replace('qz:columns', 'qz:columns {"align":"full"}')
    .replace('qz-block-columns', 'qz-block-columns alignfull');
  const places = () =>
    Promise.all(
      widths.map(async (_, index) => {
        const { x, y } = (await page.getByText(`Text ${index}`).boundingBox())!;
        return [Math.round(x), Math.round(y)];
      }),
    );
  await page.setViewportSize({ width: 1000, height: 800 });
  await page.evaluate((initialData) => host.start({ initialData }), post);
  await expect
    .poll(async () => (await places()).map(([x]) => x))
    .toEqual([16, expect.closeTo(135, -1), expect.closeTo(520, -1), expect.closeTo(640, -1)]);
  await page.setViewportSize({ width: 600, height: 800 });
  await expect
    .poll(async () => {
      const [first, , third, last] = await places();
      return first[1] === third[1] && last[1] > first[1] && last[0] === first[0];
    })
    .toBe(true);
  expect(await page.evaluate(() => host.content())).toMatchObject({ html: post, changed: false });
});

test('columns can be asked for by their name after a slash', async ({ open }) => {
  const page = await open('ios');
  await page.evaluate((initialData) => host.start({ initialData }), text('One'));
  await page.getByText('One').click();
  await page.keyboard.press('End');
  await page.keyboard.press('Enter');
  await page.keyboard.type('/columns');
  await page.getByRole('button', { name: 'Columns block', exact: true }).click();
  await page.getByText('Select a layout').waitFor();
});
