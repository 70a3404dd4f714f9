import { type BlockDefinition, type BlockTransforms, createBlock } from '@/content';
import { __, sprintf } from '@/platform';
import { getTextAlign, joinContent } from '../shared/texts';
import { deprecated } from './deprecated';
import { type HeadingAttributes, metadata, save } from './saved-form';

const levels = [1, 2, 3, 4, 5, 6];

const transforms: BlockTransforms<HeadingAttributes> = {
  from: [
    {
      type: 'block',
      isMultiBlock: true,
      blocks: ['core/paragraph'],
      transform: (paragraphs) =>
        paragraphs.map(({ content, anchor, align }) =>
          createBlock('core/heading', { content, anchor, textAlign: align }),
        ),
    },
    {
      type: 'raw',
      selector: 'h1,h2,h3,h4,h5,h6',
      schema: ({ isPaste }) => {
        const element = { attributes: isPaste ? [] : ['style', 'id'] };
        return Object.fromEntries(levels.map((level) => [`h${level}`, element]));
      },
      transform: (node) =>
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
      transform: (headings) =>
        headings.map(({ content, anchor, textAlign }) =>
          createBlock('core/paragraph', { content, anchor, align: textAlign }),
        ),
    },
  ],
};

export const heading: BlockDefinition<HeadingAttributes> = {
  name: metadata.name,
  metadata,
  settings: {
    icon: 'heading',
    save,
    deprecated,
    transforms,
    merge: joinContent,
    __experimentalLabel: ({ content, level }, { context }) => {
      if (context === 'list-view') return content || undefined;
      if (context !== 'accessibility') return undefined;
      return content
        ? sprintf(__('Level %1$s. %2$s'), level, content)
        : sprintf(__('Level %s. Empty.'), level);
    },
  },
};
