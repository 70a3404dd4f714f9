import { expect } from 'vitest';
import { test } from '../testing';

test('what is written stays when another phone or post is chosen', async ({ visit }) => {
  const page = await visit('ios', 'index.html?post=3');
  const phone = page.frameLocator('iframe');
  const title = phone.getByRole('textbox', { name: /^Post title/ });
  await title.click();
  await page.keyboard.press('End');
  await page.keyboard.type(' again');
  await page.getByRole('button', { name: 'Android' }).click();
  await expect.poll(() => title.textContent()).toBe('The upper path again');
  await page.getByRole('combobox', { name: 'Post' }).selectOption('2');
  await expect.poll(() => title.textContent()).toBe('A soup for foggy afternoons');
  await page.getByRole('combobox', { name: 'Post' }).selectOption('3');
  await expect.poll(() => title.textContent()).toBe('The upper path again');
});
