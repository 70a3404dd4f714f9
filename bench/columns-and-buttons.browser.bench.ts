// What a letter costs in a post with a thousand columns and buttons.
import { block, p, post } from '@/testing';
import { report } from './measure';
import { countCalls, onPhone, open, typeLetters } from './on-phone';

const repeat = (count: number, toBlock: (text: string) => string) =>
  post(...Array.from({ length: count }, (_, index) => toBlock(`Text ${index} of a post`)));

const column = (text: string) => block('column', `<div class="qz-block-column">${p(text)}</div>`);
const button = (text: string) =>
  block(
    'button',
    `<div class="qz-block-button"><a class="qz-block-button__link qz-element-button">${text}</a></div>`,
  );
const columns = (inner: string) => block('columns', `<div class="qz-block-columns">${inner}</div>`);
const buttons = (inner: string) => block('buttons', `<div class="qz-block-buttons">${inner}</div>`);

const plain = repeat(1000, p);
const mixed = repeat(250, (text) =>
  post(
    columns(post(column(text), column('Beside it'))),
    buttons(post(button('Go'), button('Stay'))),
  ),
);

await onPhone('android', async (page) => {
  const readCalls = await countCalls(page);
  const type = async (text: string) => {
    await open(page, text);
    return typeLetters(page, 'Text 2 of', readCalls);
  };
  const inPlain = await type(plain);
  // More blocks stand on the screen than in a plain post, and each looks whether the letter is its own.
  const amongThem = (await type(mixed)) / inPlain;
  report('calls for a letter among columns and buttons / in a plain post', amongThem, 3);
  const inRow = (await type(columns(repeat(1000, column)))) / inPlain;
  report('calls for a letter in one row of 1000 columns / in a plain post', inRow, 3);
});
