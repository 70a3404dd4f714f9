/*
 * Takes links to the player through pasting, and a video block through switching to an embed and
 * back. Where a video block is expected, `video` builds the text to compare with the same
 * `serialize`. The block types have to be registered first, as pasting, parsing and switching work
 * on known types.
 */
import { expect, test } from 'vitest';
import {
  type Block,
  createBlock,
  parse,
  pasteHandler,
  serialize,
  switchToBlockType,
} from '@/content';
import { registerEveryType } from '../every-type.fixture';

registerEveryType();

const player = 'https://reelcaster.example/v/Kq7zWp3x';
const video = (attributes: object) => serialize([createBlock('reelcaster/video', attributes)]);

test.each([
  [
    `${player}?autoPlay=1&loop=0&muted=odd&cover=1`,
    { autoplay: true, loop: false, guid: 'Kq7zWp3x' },
  ],
  [` <a href="${player}">${player}/</a> `, { guid: 'Kq7zWp3x' }],
])('%s becomes a video when it is pasted', (text, attributes) => {
  const blocks = pasteHandler({ HTML: `<p>${text}</p>`, mode: 'BLOCKS' }) as Block[];
  expect(serialize(blocks)).toBe(video(attributes));
});

test.each([
  `${player} is the one I meant`,
  `${player},thanks!`,
  `${player}?loop=1<br>Look!`,
  `<a href="${player}">${player}?loop=1</a><a href="${player}">${player}</a>`,
  'https://reelc.example/Kq7zWp3x',
])('%s keeps its words when it is pasted', (text) => {
  const blocks = pasteHandler({ HTML: `<p>${text}</p>`, mode: 'BLOCKS' }) as Block[];
  expect(blocks.map(({ name }) => name)).not.toContain('reelcaster/video');
  // What must survive is the last piece of the text: `meant` in the first row, and in the row with
  // two links everything from the second `href=` on, without the closing tag.
  expect(serialize(blocks)).toContain(
    text
      .split(/<br>|[ ,]/)
      .at(-1)!
      .replace(/<.*?>/g, ''),
  );
});

test('a video becomes an embed and a video again, with its classes and the words of its caption', () => {
  const [embed] = switchToBlockType(
    parse(
      video({
        guid: 'Kq7zWp3x',
        caption: 'Hi <em onclick="alert(1)">you</em>',
        className: 'loud',
      }),
    ),
    'core/embed',
  )!;
  expect(embed!.attributes).toMatchObject({
    url: player,
    type: 'video',
    providerNameSlug: 'reelcaster',
    allowResponsive: true,
    responsive: true,
    caption: 'Hi <em>you</em>',
    className: 'loud',
  });
  // The two classes of the aspect ratio are put in by hand and have to be gone after the way back,
  // where `loud` stays.
  const className = 'loud qz-embed-aspect-16-9 qz-has-aspect-ratio';
  const seen = { ...embed!, attributes: { ...embed!.attributes, className } };
  expect(serialize(switchToBlockType(seen, 'reelcaster/video')!)).toBe(
    video({ guid: 'Kq7zWp3x', caption: 'Hi <em>you</em>', className: 'loud', src: player }),
  );
  // The address alone isn't enough: under another provider's slug the same one gives no video.
  const other = createBlock('core/embed', { url: player, providerNameSlug: 'other' });
  expect(switchToBlockType(other, 'reelcaster/video')).toBeNull();
});
