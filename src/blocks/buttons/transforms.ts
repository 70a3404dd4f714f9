/*
 * Makes a row of buttons out of selected buttons or short paragraphs. For paragraphs, isMatch and
 * transform both rely on readText, so what is measured is also what ends up on the button.
 */
import { type Attributes, type BlockTransforms, createBlock } from '@/content';
import { escapeHTML, parseHTML } from '@/platform';

const createButtons = (buttons: readonly Attributes[]) =>
  createBlock(
    'core/buttons',
    {},
    buttons.map((attributes) => createBlock('core/button', attributes)),
  );

/** What a reader sees of a rich text, and what it links to. */
function readText(html: string | undefined) {
  // Measuring comes after parsing, so tags don't count towards the length and a reference such as
  // '&amp;' counts as one character.
  const root = parseHTML(html ?? '');
  // Done before textContent is read, which would leave no trace of the breaks.
  for (const lineBreak of root.querySelectorAll('br')) lineBreak.replaceWith('\n');
  return {
    text: root.textContent,
    links: root.querySelectorAll('a'),
    hasPictures: root.querySelector('img') !== null,
  };
}

export const transforms: BlockTransforms = {
  from: [
    {
      type: 'block',
      isMultiBlock: true,
      blocks: ['core/button'],
      transform: createButtons,
    },
    {
      type: 'block',
      isMultiBlock: true,
      blocks: ['core/paragraph'],
      // Only what makes sense on a button.
      isMatch: (paragraphs: readonly Attributes[]) =>
        paragraphs.every(({ content }) => {
          const { text, links, hasPictures } = readText(content);
          return text.length <= 30 && links.length <= 1 && !hasPictures;
        }),
      transform: (paragraphs: readonly Attributes[]) =>
        createButtons(
          paragraphs.map(({ content }) => {
            // At most one link is left after isMatch, so the first is the only one; without a
            // link, url is undefined.
            const { text, links } = readText(content);
            return { text: escapeHTML(text), url: links[0]?.getAttribute('href') ?? undefined };
          }),
        ),
    },
  ],
};
