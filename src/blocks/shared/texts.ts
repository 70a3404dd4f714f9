import { type Attributes, type BlockDefinition, type BlockTransform, createBlock } from '@/content';
import { __, type HtmlElement, parseHTML } from '@/platform';

/** Joins two blocks of most types with a text. The first block keeps all else that it has. */
export const joinContent = (first: Attributes, second: Attributes): Attributes => ({
  content: (first.content ?? '') + (second.content ?? ''),
});

/** What a screen reader says of a block with a text. */
export const getSpokenText: BlockDefinition['settings']['__experimentalLabel'] = (
  { content },
  { context },
) => (context === 'accessibility' ? content || __('Empty') : undefined);

/** The alignment that an element of classic content gives its text. */
export function getTextAlign(element: HtmlElement): string | undefined {
  const style = element.getAttribute('style') ?? '';
  return /(?:^|;)\s*text-align\s*:\s*(left|center|right)\b/i.exec(style)?.[1]?.toLowerCase();
}

/** The paragraphs of an older block, which holds several in one value. */
export function getParagraphTexts(html = ''): string[] {
  const paragraphs = parseHTML(html).querySelectorAll('p');
  return paragraphs.length ? paragraphs.map(({ innerHTML }) => innerHTML) : [html];
}

/** Makes a paragraph of a preformatted text, in which line feeds are line breaks. */
export const toParagraph: BlockTransform = {
  type: 'block',
  blocks: ['core/paragraph'],
  transform: ({ content = '', ...others }) =>
    createBlock('core/paragraph', { ...others, content: content.replace(/\n/g, '<br>') }),
};
