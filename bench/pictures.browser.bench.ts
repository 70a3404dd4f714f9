// How a post with two hundred pictures opens and scrolls on the phone's screen.
import { block, p, post } from '@/testing';
import { compareFigures, report } from './measure';
import { createMeter, onPhone, open, reportScrolling, scroll } from './on-phone';

const files = ['harbour', 'lighthouse', 'cliffs', 'fog', 'soup', 'tide-pool', 'path', 'sails'];
const repeat = (count: number, toBlock: (index: number) => string) =>
  post(...Array.from({ length: count }, (_, index) => toBlock(index)));

/**
 * Goes up across all posts and is never set back: the first post takes 1 to 200, the next begins
 * at 201. Starting again at 0 would ask for addresses that the page may already hold.
 */
let lastOpened = 0;

/** Every picture has an address of its own, which no post had before. */
const image = (index: number) =>
  block(
    'image',
    `<figure class="qz-block-image"><img src="/media/${files[index % files.length]}.svg?${++lastOpened}" alt=""/><figcaption class="qz-element-caption">Picture ${index}</figcaption></figure>`,
  );
const gallery = () =>
  block(
    'gallery',
    `<figure class="qz-block-gallery has-nested-images columns-default is-cropped">${repeat(10, image)}</figure>`,
    { linkTo: 'none' },
  );

/**
 * Ten rounds of ten single pictures and a gallery of ten make the 200. The index begins again in
 * each ten, so captions run from 0 to 9.
 */
const getPictures = () => repeat(10, () => post(repeat(10, image), gallery()));

await onPhone('android', async (page) => {
  const { readMegabytes } = await createMeter(page);
  await open(page, getPictures());
  await compareFigures(
    {
      '200 pictures until they are ready': () => open(page, getPictures()),
      'their text': () =>
        open(
          page,
          repeat(200, (index) => p(`Picture ${index}`)),
        ),
    },
    { atMost: 1.6 },
  );

  await reportScrolling(page, 'pictures', () => open(page, getPictures()));

  await open(page, getPictures());
  async function throughAndBack() {
    await scroll(page, 60);
    await scroll(page, -60);
  }
  // Goes there and back once before the first reading, so that held already includes what a first
  // sight of the pictures loads. The ratio then shows what a second round adds: 104 MB after 100
  // gives 1.04.
  await throughAndBack();
  const held = await readMegabytes();
  await throughAndBack();
  report('memory after scrolling on / before', (await readMegabytes()) / held, 1.05);
});
