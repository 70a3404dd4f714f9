import {
  type AttributesOf,
  type BlockDefinition,
  type BlockMetadata,
  createBlock,
  getBlockProps,
  RichTextContent,
} from '@/content';
import type { SupportAttributes } from '@/styles';

const metadata = {
  apiVersion: 2,
  name: 'core/text-columns',
  title: 'Text Columns (deprecated)',
  icon: 'columns',
  category: 'design',
  description: 'This block is deprecated. Please use the Columns block instead.',
  textdomain: 'default',
  attributes: {
    content: {
      type: 'array',
      source: 'query',
      selector: 'p',
      query: { children: { type: 'string', source: 'html' } },
      default: [{}, {}],
    },
    columns: { type: 'number', default: 2 },
    width: { type: 'string' },
  },
  supports: { inserter: false },
} satisfies BlockMetadata;

export type TextColumnsAttributes = AttributesOf<typeof metadata.attributes> & SupportAttributes;

export const textColumns: BlockDefinition<TextColumnsAttributes> = {
  name: metadata.name,
  metadata,
  settings: {
    getEditWrapperProps: ({ width }) =>
      width === 'wide' || width === 'full' ? { 'data-align': width } : {},
    save: ({ attributes: { width, content, columns } }) => (
      // Without a width the class is "alignundefined", and stored posts have that.
      <div {...getBlockProps({ className: `align${width} columns-${columns}` })}>
        {Array.from({ length: columns }, (_, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: written once, never updated
          <div key={index} className="qz-block-column">
            <RichTextContent tagName="p" value={content?.[index]?.children} />
          </div>
        ))}
      </div>
    ),
    transforms: {
      to: [
        {
          type: 'block',
          blocks: ['core/columns'],
          transform: ({ content, columns, width }) =>
            createBlock(
              'core/columns',
              { align: width === 'wide' || width === 'full' ? width : undefined },
              content
                .slice(0, columns)
                .map(({ children }: { readonly children?: string }) =>
                  createBlock('core/column', {}, [
                    createBlock('core/paragraph', { content: children }),
                  ]),
                ),
            ),
        },
      ],
    },
  },
};
