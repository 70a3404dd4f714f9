/*
 * Defines the pullquote block and its conversions. Paragraphs or a heading become the quote, and
 * in the other direction quote and citation become separate blocks of the chosen type.
 */
import {
  type Attributes,
  type Block,
  type BlockDefinition,
  type BlockTransforms,
  createBlock,
} from '@/content';
import { deprecated } from './deprecated';
import { metadata, type PullquoteAttributes, save } from './saved-form';

/**
 * Makes a block of the quote and one of its citation. `name` is a type that keeps its text in
 * `content`.
 */
function toTexts(name: string, { value, citation }: Attributes): readonly Block[] {
  // Empty parts are dropped: a quote without a citation gives one block. If both are empty, the
  // [''] below still gives one empty block, so the conversion never ends with nothing.
  const texts = [value, citation].filter(Boolean);
  return (texts.length ? texts : ['']).map((content) => createBlock(name, { content }));
}

const transforms: BlockTransforms<PullquoteAttributes> = {
  from: [
    {
      type: 'block',
      isMultiBlock: true,
      blocks: ['core/paragraph'],
      // The texts become lines of one value, and the first anchor found among the paragraphs is
      // kept.
      transform: (paragraphs) =>
        createBlock('core/pullquote', {
          value: paragraphs.map(({ content }) => content).join('<br>'),
          anchor: paragraphs.find(({ anchor }) => anchor)?.anchor,
        }),
    },
    {
      type: 'block',
      blocks: ['core/heading'],
      transform: ({ content, anchor }) => createBlock('core/pullquote', { value: content, anchor }),
    },
  ],
  to: ['core/paragraph', 'core/heading'].map((name) => ({
    type: 'block',
    blocks: [name],
    transform: (attributes) => toTexts(name, attributes),
  })),
};

export const pullquote: BlockDefinition<PullquoteAttributes> = {
  name: metadata.name,
  metadata,
  settings: { icon: 'pullquote', save, deprecated, transforms },
};
