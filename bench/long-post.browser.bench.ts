// How a post of five thousand paragraphs feels on the phone's screen.
import { registerCoreBlocks } from '@/blocks';
import { parse } from '@/content';
import { installBlockSupports } from '@/styles';
import { block, p, post } from '@/testing';
import { compareFigures, median, report } from './measure';
import { countCalls, createMeter, onPhone, open, scroll, typeLetters } from './on-phone';

installBlockSupports();
registerCoreBlocks();

const words = 'that is as long as such texts usually are, two or three lines on a phone, or ';
const repeat = (count: number, toBlock: (text: string) => string, name = '') =>
  post(
    ...Array.from({ length: count }, (_, index) =>
      toBlock(`Text ${name}${index} ${words}${'more '.repeat(index % 13)}`),
    ),
  );

const write = (count: number, name?: string) => repeat(count, p, name);
const list = block(
  'list',
  `<ul>${repeat(1000, (text) => block('list-item', `<li>${text}</li>`))}</ul>`,
);
const quote = block('quote', `<blockquote class="qz-block-quote">${write(1000)}</blockquote>`);

await onPhone('android', async (page) => {
  const { readWork, readMegabytes } = await createMeter(page);
  await open(page, write(10));

  let round = 0;
  await compareFigures(
    {
      'a long post until it is ready': () => open(page, write(5000, `${++round}.`)),
      '1.5 × parse + an empty post': async () => {
        const text = write(5000, `${++round}.`);
        const start = performance.now();
        parse(text);
        return 1.5 * (performance.now() - start) + (await open(page, ''));
      },
    },
    // Both get quicker for a while.
    { atMost: 1.2, rounds: 31 },
  );

  const type = async (text: string, read = readWork) => {
    await open(page, text);
    return typeLetters(page, 'Text 3 that', read);
  };
  const inLongPost: number[] = [];
  await compareFigures(
    {
      'a letter in 5000 blocks': async () => {
        inLongPost.push(await type(write(5000)));
        return inLongPost.at(-1)!;
      },
      'in 10': () => type(write(10)),
    },
    { atMost: 1.5, rounds: 11 },
  );
  report('a letter, in ms', median(inLongPost), 16);

  await open(page, write(5000));
  // Past a thousand rows and back: a busy machine would take many minutes for all of them.
  const thereAndBack = async () => [
    ...(await scroll(page, 900, 100)),
    ...(await scroll(page, -900, 100)),
  ];
  await thereAndBack();
  const held = await readMegabytes();
  const frames = [...(await thereAndBack()), ...(await thereAndBack())];
  report('a frame of scrolling, in ms', median(frames), 17);
  report('memory after scrolling on / before', (await readMegabytes()) / held, 1.05);

  const readCalls = await countCalls(page);
  const before = await readCalls();
  const { length } = await thereAndBack();
  const forFrame = ((await readCalls()) - before) / length;
  const forLetter = await type(write(5000), readCalls);
  // Each brings a screen of new rows.
  report('calls for a frame of scrolling / for a letter', forFrame / forLetter, 3.5);
  for (const [name, text] of Object.entries({ list, quote })) {
    const ratio = (await type(text, readCalls)) / forLetter;
    report(`calls for a letter in a ${name} of 1000 / in 5000 blocks`, ratio, 1.5);
  }
});
