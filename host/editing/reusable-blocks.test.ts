import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { phones, test } from '../testing';

const paragraph = (text: string) => `<!-- qz:paragraph -->\n<p>${text}</p>\n<!-- /qz:paragraph -->`;
const shared = (id: number) => `<!-- qz:block {"ref":${id}} /-->`;

/** What the site's records hold, by id; it has no others, and keeps the first until the event "tide". */
const records = {
  1: { raw: `${paragraph('Tide')}\n\n${paragraph('Table')}` },
  2: { raw: `${paragraph('Outer')}\n\n${shared(2)}` },
  3: { raw: '' },
  5: { rendered: '<p>For readers</p>' },
};

async function open(page: Page, initialData: string) {
  await page.evaluate(
    ([initialData, records]) => {
      host.answer('fetchRequest', async (path) => {
        const id = Number(/blocks\/(\d+)/.exec(path)?.[1]);
        if (id === 1) await new Promise((resolve) => addEventListener('tide', resolve));
        const content = (records as Readonly<Record<number, object>>)[id];
        if (!content) throw { code: 404, message: 'Nothing there' };
        return { id, title: { raw: `Record ${id}` }, content };
      });
      return host.start({ initialData, capabilities: { reusableBlock: true } });
    },
    [initialData, records] as const,
  );
}

test.for(phones)(
  'what other posts share can be read, and made blocks of this post, on %s',
  async (phone, { open: openPhone }) => {
    const page = await openPhone(phone);
    const post = [paragraph('Before'), shared(1), paragraph('After')].join('\n\n');
    const content = () => page.evaluate(() => host.content());
    await open(page, post);
    await page.getByRole('progressbar').waitFor();
    await page.evaluate(() => dispatchEvent(new Event('tide')));
    await page.getByText('Tide').click({ force: true });
    await page.getByText('Record 1').first().waitFor();
    expect(await content()).toMatchObject({ html: post, changed: false });

    // Neither keys nor touches reach the blocks of the record.
    await page.getByText('Before').click();
    await page.keyboard.press('End');
    await page.keyboard.press('Delete');
    await page.getByText('Tide').click({ force: true });
    await page.keyboard.type('x');
    expect(await content()).toMatchObject({ html: post, changed: false });

    await page.getByRole('button', { name: 'Help button' }).click();
    await page.getByRole('button', { name: 'Convert to regular blocks' }).click();
    await page.getByText('Record 1 converted to regular blocks').waitFor();
    const converted = post.replace(shared(1), records[1].raw);
    expect((await content()).html).toBe(converted);
    await page.getByRole('button', { name: 'Undo' }).click();
    await expect.poll(async () => (await content()).html).toBe(post);
  },
);

test('a record that is missing, empty, not to be edited or in itself does no harm', async ({
  open: openPhone,
}) => {
  const page = await openPhone('ios');
  const post = [shared(2), shared(4), '<!-- qz:block /-->', shared(3), shared(5)].join('\n\n');
  await open(page, post);
  await page.getByText('Block cannot be rendered inside itself.').waitFor();
  await expect
    .poll(() => page.getByText('Block has been deleted or is unavailable.').count())
    .toBe(3);

  await page.getByRole('button', { name: 'Reusable block Block. Row 4' }).click();
  await page.getByRole('button', { name: 'Help button' }).click();
  await page.getByRole('button', { name: 'Convert to regular block' }).click();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  expect(await page.evaluate(() => host.content())).toMatchObject({ html: post, changed: false });
});
