/*
 * Walks through the small host in a browser: it writes in one post, adds a picture to the other
 * and goes back and forth between them. What it finds on return must have been saved on leaving.
 */
import { expect } from 'vitest';
import { test } from './testing';
import { press } from './testing/press';

test('a host of few lines saves what is written and picked, also when the next post is opened at once', async ({
  visit,
}) => {
  const page = await visit('android', 'example.html?');
  const text = (words: string) => page.getByText(words);

  await text('The sea has gone.').tap();
  await page.keyboard.press('End');
  await page.keyboard.type(' Again.');
  // Comes right after the typing, without waiting for the pause after which the host saves by
  // itself.
  await press(page, 'High tide');
  await text('It is back.').tap();
  await page.getByRole('button', { name: 'Add block' }).tap();
  await page.getByRole('button', { name: 'Image block' }).tap();
  // Listens before the tap, or the event could pass unnoticed.
  const choosing = page.waitForEvent('filechooser');
  await page.getByText('Choose from device').tap();
  const svg = '<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"/>';
  const file = { name: 'a.svg', mimeType: 'image/svg+xml', buffer: Buffer.from(svg) };
  await (await choosing).setFiles(file);

  await press(page, 'Low tide');
  await expect.poll(() => text('The sea has gone. Again.').isVisible()).toBe(true);
  await press(page, 'High tide');
  // The pick itself hands over a file: address; the blob: one comes with the finished upload.
  await expect.poll(() => page.locator('main img[src^="blob:"]').count()).toBe(1);
});
