/*
 * Assembles the paragraph block from its saved form, its deprecated forms and the raw transform
 * below, which turns a `p` element into a block.
 */
import { type BlockDefinition, type BlockTransforms, createBlock } from '@/content';
import { getSpokenText, getTextAlign, joinContent } from '../shared/texts';
import { deprecated } from './deprecated';
import { metadata, type ParagraphAttributes, save } from './saved-form';

const transforms: BlockTransforms<ParagraphAttributes> = {
  from: [
    {
      type: 'raw',
      // This comes after all other types that accept a `p` element.
      priority: 20,
      selector: 'p',
      // Pasted paragraphs are matched with no attributes allowed; elsewhere `style` and `id` are
      // let in.
      schema: ({ isPaste }) => ({
        p: { attributes: isPaste ? [] : ['style', 'id'] },
      }),
      // A missing or empty `id` becomes undefined, so null or '' is never stored as an anchor.
      transform: (node) =>
        createBlock('core/paragraph', {
          content: node.innerHTML,
          align: getTextAlign(node),
          anchor: node.getAttribute('id') || undefined,
        }),
    },
  ],
};

export const paragraph: BlockDefinition<ParagraphAttributes> = {
  name: metadata.name,
  metadata,
  settings: {
    icon: 'paragraph',
    save,
    deprecated,
    transforms,
    merge: joinContent,
    __experimentalLabel: getSpokenText,
  },
};
