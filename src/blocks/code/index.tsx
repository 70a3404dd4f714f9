import {
  type Attributes,
  type BlockDefinition,
  createBlock,
  getBlockProps,
  RichTextContent,
} from '@/content';
import { __, type HtmlElement } from '@/platform';
import { allTypography } from '../shared/all-typography';
import { toParagraph } from '../shared/to-paragraph';
import { escape as escapeCode } from './escape';

export const code: BlockDefinition = {
  name: 'core/code',
  metadata: {
    apiVersion: 2,
    name: 'core/code',
    title: 'Code',
    category: 'text',
    description: 'Display code snippets that respect your spacing and tabs.',
    textdomain: 'default',
    attributes: { content: { type: 'string', source: 'html', selector: 'code' } },
    supports: {
      anchor: true,
      typography: { ...allTypography, __experimentalDefaultControls: { fontSize: true } },
      spacing: { margin: ['top', 'bottom'], padding: true },
      __experimentalBorder: {
        radius: true,
        color: true,
        width: true,
        style: true,
        __experimentalDefaultControls: { width: true, color: true },
      },
      color: {
        text: true,
        background: true,
        gradients: true,
        __experimentalDefaultControls: { background: true, text: true },
      },
    },
    example: {
      attributes: {
        get content() {
          return __(
            '// A “block” is the abstract term used\n// to describe units of markup that\n// when composed together, form the\n// content or layout of a page.\nregisterBlockType( name, settings );',
          );
        },
      },
    },
  },
  settings: {
    icon: 'code',
    save: ({ attributes: { content } }) => (
      <pre {...getBlockProps()}>
        <RichTextContent tagName="code" value={escapeCode(content)} />
      </pre>
    ),
    transforms: {
      from: [
        {
          type: 'block',
          blocks: ['core/paragraph', 'core/preformatted'],
          transform: ({ content, anchor }: Attributes) =>
            createBlock('core/code', { content, anchor }),
        },
        {
          type: 'raw',
          // Preformatted text takes every other `pre`.
          priority: 5,
          isMatch: ({ localName, children }: HtmlElement) =>
            localName === 'pre' && children.length === 1 && children[0].localName === 'code',
          schema: { pre: { children: { code: { children: { '#text': {} } } } } },
        },
      ],
      to: [toParagraph],
    },
  },
};
