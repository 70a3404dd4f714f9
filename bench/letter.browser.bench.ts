// How much of the editor runs for a letter. Calls of functions are counted, which a busy machine
// doesn't change. The title has no block around it: what other texts cost is measured against that.
import { block, p } from '@/testing';
import { report } from './measure';
import { countCalls, countDrawings, onPhone, open, typeLetters, withMentions } from './on-phone';

/** One that doesn't grow: it would be drawn again whenever its new width is known. */
const button = `<!-- qz:button {"width":100} -->
<div class="qz-block-button has-custom-width qz-block-button__width-100"><a class="qz-block-button__link qz-element-button">Text</a></div>
<!-- /qz:button -->`;

/** How many times as much as in the title a letter may cost. */
const texts: Readonly<Record<string, readonly [post: string, atMost: number]>> = {
  paragraph: [p('Text'), 2],
  'list item': [block('list', `<ul>${block('list-item', '<li>Text</li>')}</ul>`), 2.7],
  button: [block('buttons', `<div class="qz-block-buttons">${button}</div>`), 2.8],
};

await onPhone('android', async (page) => {
  const readCounts = await countDrawings(page);
  const readDrawings = async () => (await readCounts()).drawings;
  const readCalls = await countCalls(page);
  await page.evaluate((initialTitle) => host.start({ initialTitle }), 'Text');
  const inTitle = await typeLetters(page, 'Text', readCalls);
  for (const [name, [post, atMost]] of Object.entries(texts)) {
    const type = async (read: () => Promise<number>) => {
      await open(page, post, withMentions);
      return typeLetters(page, 'Text', read);
    };
    report(
      `calls for a letter in a ${name} / in the title`,
      (await type(readCalls)) / inTitle,
      atMost,
    );
    // A new line changes the height, which draws once more.
    report(`drawings for a letter in a ${name}`, await type(readDrawings), 1.2);
  }
});
