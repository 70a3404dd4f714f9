/*
 * Pins down the rules of the media helpers that work without a screen: which sources are offered,
 * how picked files are merged, how a picture is cropped, and what an address tells about a sound
 * or film. Each test calls a plain function and compares its entire result, so the order of lists
 * counts too.
 */
import { expect, test } from 'vitest';
import type { MediaItem } from '@/blocks';
import { isVideoType } from './focal-point/fitted-media';
import { getImageWithFocalPointStyles } from './picture/focal-crop';
import { parseAudioUrl } from './player/audio-player';
import { addMedia } from './sources/add-media';
import { getMediaSources, type MediaType } from './sources/sources';

const device = 'Choose from device';
const library = 'Corvana Media Library';
const address = 'Insert from URL';

// Without audio upload even the host's own option goes, and the address alone is left.
test.each<[string, MediaType[], object, string[]]>([
  ['image', ['image'], {}, [device, 'Take a Photo', library, address, 'Free pictures']],
  ['any', ['any'], {}, [library, 'Free pictures']],
  ['a sound that the host can upload', ['audio'], {}, [library, address, 'Free pictures']],
  ['one that it can’t', ['audio'], { isAudioUploadEnabled: false }, [address]],
  [
    'no address',
    ['video'],
    { takesAddress: false, hostOptions: [] },
    [device, 'Take a Video', library],
  ],
  ['the site’s files alone', ['image'], { isSiteLibraryOnly: true }, [library]],
])('offers sources for %s', (_, allowedTypes, options, labels) => {
  // The row's options are spread last, so they replace these defaults.
  const sources = getMediaSources({
    allowedTypes,
    takesAddress: true,
    isAudioUploadEnabled: true,
    hostOptions: [{ value: 'free', label: 'Free pictures' }],
    ...options,
  });
  expect(sources.map(({ label }) => label)).toEqual(labels);
});

// The same id doesn't make a file a duplicate: `onPhone` shares 7 with `known` but has another
// address, so it stays. `sameAddress` goes despite its new id, because "b" is there already.
test('adds picked files behind those that are there, each once', () => {
  const [first, second]: MediaItem[] = [{ url: 'a' }, { url: 'b' }];
  const known = { id: 7, url: 'https://s.example/c' };
  const present = [first, second, known];
  const onPhone = { id: 7, url: 'file:///c' };
  const sameAddress = { id: 9, url: 'b' };
  const next = { id: 8, url: 'https://s.example/d' };
  expect(addMedia(present, [{ ...known }, onPhone, sameAddress, next, { ...next }])).toEqual([
    ...present,
    onPhone,
    next,
  ]);
});

const box = { width: 300, height: 200 };

// At 1200 by 400 the picture covers the box as 600 by 200. A spot at 0.9 lies at 540, and centring
// it would need -390, but the edge stops it at -300. The last picture has the box's proportions,
// so nothing is moved.
test.each([
  [{ width: 1200, height: 400 }, { x: 0.5, y: 0 }, { left: -150 }],
  [{ width: 1200, height: 400 }, { x: 0.9, y: 0 }, { left: -300 }],
  [{ width: 1200, height: 400 }, { x: 0.1, y: 0 }, { left: 0 }],
  [{ width: 300, height: 900 }, { x: 0, y: 0.5 }, { top: -350 }],
  [{ width: 300, height: 900 }, { x: 0, y: 1 }, { top: -700 }],
  [{ width: 600, height: 400 }, { x: 0, y: 1 }, {}],
])('crops %o around %o', (picture, spot, place) => {
  const style = getImageWithFocalPointStyles(spot, box, picture);
  expect(style).toEqual({ resizeMode: 'stretch', ...place });
});

// The query and fragment don't count, though they hold a slash and a dot. A lone % is no valid
// escape, and decoding it would throw.
test.each([
  ['https://s.example/a/b/My%20Song.mp3?x=/1.0#t', 'My Song', 'MP3 '],
  ['archive.tar.mp3', 'archive.tar.mp3', ''],
  ['file:///a/100%/README', 'README', ''],
  ['', '', ''],
])('reads a sound’s name in "%s"', (url, title, extension) => {
  expect(parseAudioUrl(url)).toEqual({ title, extension });
});

// Endings count in lower case and at the very end, so a query hides them.
test('tells films by their addresses', () => {
  const films = ['https://s.example/a.b/c.mp4', 'data:video/mp4;base64,AA'];
  const others = ['', 'a.svg', 'a.MP4', 'a.mp4?x=1', 'https://mp4.example/a'];
  expect([...films, ...others].filter(isVideoType)).toEqual(films);
});
