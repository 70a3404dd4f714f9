/*
 * Converts paragraphs and headings to a pullquote and back, splitting quote and citation into
 * blocks of their own.
 */
import { type Attributes, type Block, type BlockTransforms, createBlock } from '@/content';

/** A block for the quote and one for its citation; `name` is a type with a `content`. */
function toTexts(name: string, { value, citation }: Attributes): readonly Block[] {
  const texts = [value, citation].filter(Boolean);
  // With both texts empty there is still one block with empty content.
  return (texts.length ? texts : ['']).map((content) => createBlock(name, { content }));
}

export const transforms: BlockTransforms = {
  from: [
    {
      type: 'block',
      isMultiBlock: true,
      blocks: ['core/paragraph'],
      // Several selected paragraphs make one quote: "a" and "b" give "a<br>b". Only one anchor can
      // be kept, and the first that isn't empty is taken.
      transform: (paragraphs: readonly Attributes[]) =>
        createBlock('core/pullquote', {
          value: paragraphs.map(({ content }) => content).join('<br>'),
          anchor: paragraphs.find(({ anchor }) => anchor)?.anchor,
        }),
    },
    {
      type: 'block',
      blocks: ['core/heading'],
      transform: ({ content, anchor }: Attributes) =>
        createBlock('core/pullquote', { value: content, anchor }),
    },
  ],
  to: ['core/paragraph', 'core/heading'].map((name) => ({
    type: 'block',
    blocks: [name],
    // `name` comes from the surrounding `map`, so each target type gets its own transform.
    transform: (attributes: Attributes) => toTexts(name, attributes),
  })),
};
