import { expect, test } from 'vitest';
import { getVideoUrlBasedOnPrivacy, removeFileNameExtension } from './reelcaster-url';

test.each([
  ['clip.final.mov', 'clip.final'],
  ['folder.old/clip', 'folder.old/clip'],
  ['clip.', 'clip.'],
  ['.mov', ''],
])('"%s" without its extension is "%s"', (name, expected) => {
  expect(removeFileNameExtension(name)).toBe(expected);
});

test('the address of a player holds the id of its video as one segment', () => {
  expect(getVideoUrlBasedOnPrivacy('a/b', true)).toBe('https://private.reelcaster.example/v/a%2Fb');
});
