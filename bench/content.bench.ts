// How long opening and writing a post takes, held against what a plain HTML parser needs for the
// same text.
import { parseFragment } from 'parse5';
import { registerCoreBlocks } from '@/blocks';
import { type Block, forgetWrittenBlocks, parse, serialize } from '@/content';
import { installBlockSupports } from '@/styles';
import { block, post } from '@/testing';
import { compareFigures, compareTimes } from './measure';

installBlockSupports();
registerCoreBlocks();

const text =
  'Lorem ipsum dolor sit amet, <strong>consectetur</strong> adipiscing elit, sed do eiusmod ' +
  'tempor <a href="https://example.com/?a=1&amp;b=2">incididunt</a> ut labore et dolore magna ' +
  'aliqua &amp; ut enim ad minim veniam, quis nostrud exercitation ullamco laboris.';

const paragraph = block('paragraph', `<p>${text}</p>`);
const colored = block(
  'paragraph',
  `<p class="has-text-align-center has-accent-color has-text-color">${text}</p>`,
  { align: 'center', textColor: 'accent' },
);
const heading = block('heading', '<h3 class="qz-block-heading">Sed do</h3>', { level: 3 });
const item = block('list-item', '<li>Ut enim ad minim</li>');
const list = block('list', `<ul>${post(item, item, item)}</ul>`);
const quote = block(
  'quote',
  `<blockquote class="qz-block-quote">${paragraph}<cite>Cicero</cite></blockquote>`,
);
const image = block(
  'image',
  '<figure class="qz-block-image size-large"><img src="https://example.com/a.jpg" alt="A" ' +
    'class="qz-image-7"/><figcaption class="qz-element-caption">Ut enim</figcaption></figure>',
  { id: 7, sizeSlug: 'large', linkDestination: 'none' },
);
const gallery = block(
  'gallery',
  `<figure class="qz-block-gallery has-nested-images columns-2 is-cropped">${post(image, image, image)}</figure>`,
  { columns: 2, linkTo: 'none' },
);
const column = (...inner: readonly string[]) =>
  block('column', `<div class="qz-block-column">${post(...inner)}</div>`);
const columns = block(
  'columns',
  `<div class="qz-block-columns">${post(column(paragraph, image), column(heading, paragraph))}</div>`,
);
const group = (...inner: readonly string[]) =>
  block('group', `<div class="qz-block-group">${post(...inner)}</div>`, {
    layout: { type: 'constrained' },
  });

const mixture = post(
  ...[heading, paragraph, paragraph, colored, image, list, paragraph, quote, paragraph, columns],
  ...[heading, paragraph, colored, list, paragraph, paragraph, image, paragraph, gallery],
  group(heading, group(paragraph, group(colored, group(paragraph, list)))),
);

const count = (blocks: readonly Block[]): number =>
  blocks.reduce((sum, { innerBlocks }) => sum + 1 + count(innerBlocks), 0);

const repeated = (part: string, blocks: number) =>
  post(...Array(Math.round(blocks / count(parse(part)))).fill(part));

/** Blocks that nobody has written yet: a record that is written again costs next to nothing. */
const fresh = (blocks: readonly Block[]): readonly Block[] =>
  blocks.map((block) => ({
    ...block,
    attributes: { ...block.attributes },
    innerBlocks: fresh(block.innerBlocks),
  }));

/** The milliseconds of writing them, as often as asked. */
const writing =
  (blocks: readonly Block[], times = 1) =>
  () => {
    let milliseconds = 0;
    for (let time = 0; time < times; time++) {
      const unwritten = fresh(blocks);
      forgetWrittenBlocks();
      const start = performance.now();
      serialize(unwritten);
      milliseconds += performance.now() - start;
    }
    return milliseconds;
  };

const long = repeated(mixture, 5000);
const blocks = parse(long);
if (serialize(blocks) !== long) console.log('The post is not written as it was read.');

await compareTimes(
  { 'parse of 5,000 blocks': () => parse(long), parse5: () => parseFragment(long) },
  { atMost: 3 },
);
await compareFigures(
  {
    'serialize of 5,000 blocks': writing(blocks),
    parse5() {
      const start = performance.now();
      parseFragment(long);
      return performance.now() - start;
    },
  },
  { atMost: 1.2, rounds: 25 },
);

const small = repeated(mixture, 500);
const large = repeated(mixture, 50_000);
const hundredTimes = (run: () => unknown) => {
  for (let time = 0; time < 100; time++) run();
};
await compareTimes(
  {
    'parse of 50,000 blocks': () => parse(large),
    '100 × parse of 500 blocks': () => hundredTimes(() => parse(small)),
  },
  { atMost: 2, rounds: 5 },
);
await compareFigures(
  {
    'serialize of 50,000 blocks': writing(parse(large)),
    '100 × serialize of 500 blocks': writing(parse(small), 100),
  },
  { atMost: 2, rounds: 5 },
);

let nested = paragraph;
for (let depth = 0; depth < 25; depth++) nested = group(nested, paragraph);
const deep = repeated(nested, 5000);
const flat = repeated(group(paragraph), 5000);
await compareTimes(
  { 'parse 25 deep': () => parse(deep), 'parse 2 deep': () => parse(flat) },
  { atMost: 1.5 },
);
await compareFigures(
  { 'serialize 25 deep': writing(parse(deep)), 'serialize 2 deep': writing(parse(flat)) },
  { atMost: 1.5 },
);
