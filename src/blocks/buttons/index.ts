/*
 * Joins the stored form of the buttons block with its settings: the older forms, an example, and
 * the transforms that make a row out of other blocks. Paragraphs go through readText twice, first
 * in isMatch, which decides if they all fit on buttons, then in transform, which hands text and
 * address to createButtons.
 */
import {
  type Attributes,
  type BlockDefinition,
  type BlockTransforms,
  createBlock,
} from '@/content';
import { __, escapeHTML, parseHTML } from '@/platform';
import { deprecated } from './deprecated';
import { type ButtonsAttributes, metadata, save } from './saved-form';

const createButtons = (buttons: readonly Attributes[]) =>
  createBlock(
    'core/buttons',
    {},
    buttons.map((attributes) => createBlock('core/button', attributes)),
  );

/** What a reader sees of a rich text, and what it links to. */
function readText(html: string | undefined) {
  const root = parseHTML(html ?? '');
  // The text content of an element passes over line breaks, so the words on both sides would run
  // together. Each newline counts towards the 30 characters.
  for (const lineBreak of root.querySelectorAll('br')) lineBreak.replaceWith('\n');
  return {
    text: root.textContent,
    links: root.querySelectorAll('a'),
    hasPictures: root.querySelector('img') !== null,
  };
}

const transforms: BlockTransforms<ButtonsAttributes> = {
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
      // Longer texts, several links and pictures don't fit on a button.
      isMatch: (paragraphs) =>
        paragraphs.every(({ content }) => {
          // One paragraph that doesn't fit rules out the whole selection; an empty one fits.
          const { text, links, hasPictures } = readText(content);
          return text.length <= 30 && links.length <= 1 && !hasPictures;
        }),
      transform: (paragraphs) =>
        createButtons(
          paragraphs.map(({ content }) => {
            const { text, links } = readText(content);
            // Parsing has resolved the character references, so the text is escaped to be HTML
            // again: 'A &amp; B' is read as 'A & B' and stored as 'A &amp; B'.
            return { text: escapeHTML(text), url: links[0]?.getAttribute('href') ?? undefined };
          }),
        ),
    },
  ],
};

const button = (text: () => string) => ({
  name: 'core/button',
  attributes: {
    // Being a getter, this translates at each read and not while the module loads.
    get text() {
      return text();
    },
  },
});

export const buttons: BlockDefinition<ButtonsAttributes> = {
  name: metadata.name,
  metadata,
  settings: {
    icon: 'buttons',
    save,
    deprecated,
    transforms,
    example: {
      innerBlocks: [button(() => __('Find out more')), button(() => __('Contact us'))],
    },
  },
};
