/*
 * Checks both directions between a hosted video and its address: building the player's address
 * from an id and options, and reading the id or the options back out of an address. Tables cover
 * the odd inputs, since posts and people may supply any text.
 */
import { expect, test } from 'vitest';
import * as reelcaster from './reelcaster-url';

const player = 'https://reelcaster.example/v/Kq7zWp3x';

// The order of the query is checked too. Without `controls` comes `controls=false`, and `muted`
// brings `persistVolume=false` along. Slashes in an id are encoded so that it stays one segment;
// dots alone or half a character give null.
test.each([
  ['Kq7zWp3x', { controls: true }, `${player}?resizeToParent=true&cover=true`],
  [
    'Kq7zWp3x',
    { muted: true, loop: true, preload: 'none', seekbarPlayedColor: '#fff' },
    `${player}?resizeToParent=true&cover=true&controls=false&loop=true&muted=true&persistVolume=false&preloadContent=none&sbpc=%23fff`,
  ],
  [
    'a/../../x?y=1',
    { controls: true },
    'https://reelcaster.example/v/a%2F..%2F..%2Fx%3Fy%3D1?resizeToParent=true&cover=true',
  ],
  ['..', {}, null],
  ['half \ud83d', {}, null],
  ['', { loop: true }, null],
])('the player of %j with %j stands at %s', (guid, options, url) => {
  expect(reelcaster.getReelcasterUrl(guid, options)).toBe(url);
});

// A bare id has exactly eight letters or digits, so nine fail. In an address the first eight are
// taken: `Kq7zWp3xyz` yields `Kq7zWp3x`.
test.each([
  ['Kq7zWp3x', { url: player, guid: 'Kq7zWp3x' }],
  [`${player}?loop=1`, { url: `${player}?loop=1`, guid: 'Kq7zWp3x' }],
  [
    'http://files.reelcaster.example/Kq7zWp3xyz/film.mp4',
    { url: 'http://files.reelcaster.example/Kq7zWp3xyz/film.mp4', guid: 'Kq7zWp3x' },
  ],
  ['https://reelc.example/Kq7zWp3x', {}],
  ['https://reelcasterXexample/v/Kq7zWp3x', {}],
  ['Kq7z_p3x', {}],
  ['Kq7zWp3xy', {}],
  ['Kq7zWp3é', {}],
  [12345678, {}],
])('%j names the video %j', (value, video) => {
  expect(reelcaster.buildReelcasterURL(value)).toEqual(video);
});

// Text may follow the id, but not directly with a word character, so `y` and `_` fail where a
// blank or `?` passes.
test.each([
  ['HTTPS://REELCASTER.EXAMPLE/V/Kq7zWp3x', true],
  [`${player}?a`, true],
  [`${player} and more`, true],
  ['https://reelc.example/Kq7zWp3x', true],
  ['https://private.reelcaster.example/embed/Kq7zWp3x/', true],
  ['https://reelcaster.example/Kq7zWp3x', false],
  [`${player}y`, false],
  [`${player}_`, false],
  [`See ${player}`, false],
])('"%s" begins with the address of a player: %s', (text, expected) => {
  expect(reelcaster.isReelcasterUrl(text)).toBe(expected);
});

test('the address of a player says how it plays', () => {
  // `loop` stands twice and the first value, 0, counts. `yes` and the bare `hd` are no switch
  // values and give null; `autoplay` in small letters isn't a name that is read.
  const query =
    'autoPlay=yes&autoplay=1&loop=0&loop=1&muted=true&sbc=%23abc&posterUrl=https%3A%2F%2Fa.b%2Fc+d&hd';
  expect(reelcaster.pickVideoBlockAttributesFromUrl(`${player}?${query}`)).toEqual({
    autoplay: null,
    loop: false,
    muted: true,
    seekbarColor: '#abc',
    poster: 'https://a.b/c d',
    hd: null,
  });
  // Without a proper address the query isn't read at all.
  expect(reelcaster.pickVideoBlockAttributesFromUrl('reelcaster?loop=1')).toEqual({});
});
