import { type Attributes, type Block, createBlock } from '@/content';
import { parseHTML } from '@/platform';

/** Turns the text that older quotes hold as one value into paragraph blocks. */
export function migrateToQuoteV2({
  value = '',
  ...attributes
}: Attributes): [attributes: Attributes, innerBlocks: Block[]] {
  const paragraphs = parseHTML(value)
    .querySelectorAll('p')
    .map(({ innerHTML }) => innerHTML);
  const texts = paragraphs.length ? paragraphs : [value];
  return [attributes, texts.map((content) => createBlock('core/paragraph', { content }))];
}
