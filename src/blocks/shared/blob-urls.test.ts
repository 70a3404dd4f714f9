/*
 * Follows a blob address from its creation until after it is revoked, and checks what can still be
 * told about it.
 */
import { expect, test } from 'vitest';
import {
  createBlobURL,
  getBlobByURL,
  getBlobTypeByURL,
  isBlobURL,
  revokeBlobURL,
} from './blob-urls';

test('knows the file behind an address until it is revoked', () => {
  const file = new File(['x'], 'a.png', { type: 'image/png' });
  const url = createBlobURL(file);
  expect([isBlobURL(url), getBlobByURL(url), getBlobTypeByURL(url)]).toEqual([true, file, 'image']);
  revokeBlobURL(url);
  // A second call must do no harm: the address has left the map already.
  revokeBlobURL(url);
  // `isBlobURL` looks only at the scheme, so it stays true although the file is gone.
  expect([isBlobURL(url), getBlobByURL(url), getBlobTypeByURL(url)]).toEqual([
    true,
    undefined,
    undefined,
  ]);
  expect([isBlobURL('https://s.example/'), isBlobURL(undefined)]).toEqual([false, false]);
});
