/*
 * Picks a file whose caption carries an `onerror` handler, and expects the image block to keep
 * only the words, with `<b>` turned into `<strong>`.
 */
import { expect, test } from 'vitest';
import { registerCoreBlocks } from '@/blocks';
import { getDefaultRegistry } from '@/platform';
import { createImages } from './create-images';

registerCoreBlocks();

test('a gallery takes over nothing that runs from the caption of a picture', () => {
  const picked = { url: 'a.jpg', caption: 'By <b>Ann</b><img src="x" onerror="alert(1)">' };
  const [image] = createImages(getDefaultRegistry(), '', [picked]);
  expect(image.attributes.caption).toBe('By <strong>Ann</strong>');
});
