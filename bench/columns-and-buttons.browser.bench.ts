// What a letter costs in a post with a thousand columns and buttons.
import { compareFigures, median, report } from './measure';
import { createMeter, onPhone, open, typeLetters } from './on-phone';

const block = (name: string, inner: string) =>
  `<!-- qz:${name} -->\n${inner}\n<!-- /qz:${name} -->`;
const repeat = (count: number, toBlock: (text: string) => string) =>
  Array.from({ length: count }, (_, index) => toBlock(`Text ${index} of a post`)).join('\n\n');

const paragraph = (text: string) => block('paragraph', `<p>${text}</p>`);
const column = (text: string) =>
  block('column', `<div class="qz-block-column">${paragraph(text)}</div>`);
const button = (text: string) =>
  block(
    'button',
    `<div class="qz-block-button"><a class="qz-block-button__link qz-element-button">${text}</a></div>`,
  );
const columns = (inner: string) => block('columns', `<div class="qz-block-columns">${inner}</div>`);
const buttons = (inner: string) => block('buttons', `<div class="qz-block-buttons">${inner}</div>`);

const plain = repeat(1000, paragraph);
const mixed = repeat(250, (text) =>
  [
    columns([column(text), column('Beside it')].join('\n\n')),
    buttons([button('Go'), button('Stay')].join('\n\n')),
  ].join('\n\n'),
);

await onPhone('android', async (page) => {
  const { readWork } = await createMeter(page);
  const type = async (post: string) => {
    await open(page, post);
    return typeLetters(page, 'Text 2 of', readWork);
  };
  // More blocks stand on the screen than in a plain post, and each looks whether the letter is its own.
  await compareFigures(
    {
      'a letter among columns and buttons': () => type(mixed),
      'in a plain post': () => type(plain),
    },
    { atMost: 1.7, rounds: 7 },
  );
  const samples: number[] = [];
  for (let round = 0; round < 3; round++) samples.push(await type(columns(repeat(1000, column))));
  report('a letter in one row of 1000 columns, in ms', median(samples), 10);
});
