import { type Attributes, type Block, createBlock } from '@/content';
import { getParagraphTexts } from '../shared/paragraph-texts';

/** Turns the text that older quotes hold as one value into paragraph blocks. */
export const migrateToQuoteV2 = ({
  value,
  ...attributes
}: Attributes): [attributes: Attributes, innerBlocks: Block[]] => [
  attributes,
  getParagraphTexts(value).map((content) => createBlock('core/paragraph', { content })),
];
