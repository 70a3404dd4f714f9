import { expect } from 'vitest';
import { block, test } from '../testing';
import { addBlock } from '../testing/add-block';

test('a new picture asks where to take it from once, not after an undo or as a copy', async ({
  open,
}) => {
  const editor = await open('android', '');
  const { page, html, button, press } = editor;
  await addBlock(editor, 'Image');
  await press('Choose from device', 'Dunes');
  await expect.poll(html).toContain('size=large');
  await press('Undo');
  await button('Image block. Empty').waitFor();
  expect(await button('Choose from device').count()).toBe(0);
  await press('Redo');
  await expect.poll(html).toContain('size=large');
  await press('Undo', 'Open Block Actions Menu', 'Duplicate block');
  await page.getByText('Block duplicated').waitFor();
  expect(await button('Choose from device').count()).toBe(0);
});

test.for(['Video', 'Audio'])('%s takes no address that leads nowhere', async (kind, { open }) => {
  const editor = await open('android', '');
  const { page, html, press } = editor;
  await addBlock(editor, kind);
  await press('Insert from URL');
  await page.getByRole('dialog').getByRole('textbox').fill('javascript:alert(1)');
  await press('Apply');
  await page.getByText('Invalid URL.').waitFor();
  expect(await html()).not.toContain('alert');
});

test('a film that can’t be played says so', async ({ open }) => {
  const film =
    '<figure class="qz-block-video"><video controls src="https://a.example/a.mp4"></video></figure>';
  const { page, press } = await open('ios', block('video', film));
  await press(/^Video Block/, 'Play video');
  await page.getByText('Problem opening the video').waitFor();
});
