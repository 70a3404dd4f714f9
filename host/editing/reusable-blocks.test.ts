import { range } from 'es-toolkit';
import { expect } from 'vitest';
import { block, type Editor, p, phones, post, test } from '../testing';
import { findResting } from '../testing/hold';

const shared = (id: number) => block('block', '', { ref: id });

/** What the site's records hold, by id; it has no others, and keeps the first until the event "tide". */
const records = {
  1: { raw: post(p('Tide'), p('Table')) },
  2: { raw: post(p('Outer'), shared(2)) },
  3: { raw: '' },
  5: { rendered: '<p>For readers</p>' },
  // Each holds the next one four times.
  ...Object.fromEntries(
    range(100, 130).map((id) => [id, { raw: post(...Array(4).fill(shared(id + 1))) }]),
  ),
};

async function start(editor: Editor, post: string) {
  await editor.page.evaluate((records: Readonly<Record<number, object>>) => {
    host.answer('fetchRequest', async (path) => {
      const id = Number(/blocks\/(\d+)/.exec(path)?.[1]);
      if (id === 1) await new Promise((resolve) => addEventListener('tide', resolve));
      const content = records[id];
      if (!content) throw { code: 404, message: 'Nothing there' };
      return { id, title: { raw: `Record ${id}` }, content };
    });
  }, records);
  await editor.start(post, { capabilities: { reusableBlock: true } });
}

test.for(phones)(
  'what other posts share can be read, and made blocks of this post, on %s',
  async (phone, { open }) => {
    const editor = await open(phone);
    const { page, content, html, press } = editor;
    const before = post(p('Before'), shared(1), p('After'));
    await start(editor, before);
    await page.getByRole('progressbar').waitFor();
    await page.evaluate(() => dispatchEvent(new Event('tide')));
    const text = page.getByText('Tide');
    const at = await findResting(text);
    await page.touchscreen.tap(...at);
    await page.getByText('Record 1').first().waitFor();
    expect(await findResting(text)).toEqual(at);
    expect(await content()).toMatchObject({ html: before, changed: false });

    // Neither keys nor touches reach the blocks of the record.
    await page.getByText('Before').click();
    await page.keyboard.press('End');
    await page.keyboard.press('Delete');
    await page.getByText('Tide').click({ force: true });
    await page.keyboard.type('x');
    expect(await content()).toMatchObject({ html: before, changed: false });

    await press('Help button', 'Convert to regular blocks');
    await page.getByText('Record 1 converted to regular blocks').waitFor();
    expect(await html()).toBe(post(p('Before'), records[1].raw, p('After')));
    await press('Undo');
    await expect.poll(html).toBe(before);
  },
);

test('a record that is missing, empty, not to be edited or in itself does no harm', async ({
  open,
}) => {
  const editor = await open('ios');
  const { page, content, press } = editor;
  const before = post(shared(2), shared(4), block('block'), shared(3), shared(5));
  await start(editor, before);
  await page.getByText('Block cannot be rendered inside itself.').waitFor();
  await expect
    .poll(() => page.getByText('Block has been deleted or is unavailable.').count())
    .toBe(3);

  await press(/^Reusable block Block. Row 4/, 'Help button', 'Convert to regular block');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  expect(await content()).toMatchObject({ html: before, changed: false });
});

test('records that hold each other many times over don’t stop the editor', async ({ open }) => {
  const editor = await open('android');
  const { page, html } = editor;
  await start(editor, post(p('Before'), shared(100)));
  await page.getByText('Block cannot be rendered inside itself.').first().waitFor();
  await page.getByText('Before').tap();
  await page.keyboard.press('End');
  await page.keyboard.type('!');
  expect(await html()).toBe(post(p('Before!'), shared(100)));
});
