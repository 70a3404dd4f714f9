import {
  type Attributes,
  type BlockTransforms,
  createBlock,
  type RawSchemaOptions,
} from '@/content';
import type { HtmlElement } from '@/platform';
import { getTextAlign } from '../shared/text-align';

const levels = [1, 2, 3, 4, 5, 6];

export const transforms: BlockTransforms = {
  from: [
    {
      type: 'block',
      isMultiBlock: true,
      blocks: ['core/paragraph'],
      transform: (paragraphs: readonly Attributes[]) =>
        paragraphs.map(({ content, anchor, align }) =>
          createBlock('core/heading', { content, anchor, textAlign: align }),
        ),
    },
    {
      type: 'raw',
      selector: 'h1,h2,h3,h4,h5,h6',
      schema: ({ isPaste }: RawSchemaOptions) => {
        const element = { attributes: isPaste ? [] : ['style', 'id'] };
        return Object.fromEntries(levels.map((level) => [`h${level}`, element]));
      },
      transform: (node: HtmlElement) =>
        createBlock('core/heading', {
          content: node.innerHTML,
          level: Number(node.localName.slice(1)),
          textAlign: getTextAlign(node),
          anchor: node.getAttribute('id') || undefined,
        }),
    },
    ...levels.map((level) => ({
      type: 'prefix' as const,
      prefix: '#'.repeat(level),
      transform: (content: string) => createBlock('core/heading', { level, content }),
    })),
  ],
  to: [
    {
      type: 'block',
      isMultiBlock: true,
      blocks: ['core/paragraph'],
      transform: (headings: readonly Attributes[]) =>
        headings.map(({ content, anchor, textAlign }) =>
          createBlock('core/paragraph', { content, anchor, align: textAlign }),
        ),
    },
  ],
};
