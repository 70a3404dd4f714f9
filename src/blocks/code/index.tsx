/*
 * Defines the code block. Its content is read as HTML from the code element, and save writes it
 * back inside a pre after escape has replaced what the site would act on. Paragraphs, preformatted
 * text and a raw pre can become code, and code can become a paragraph.
 */
import {
  type AttributesOf,
  type BlockDefinition,
  type BlockMetadata,
  createBlock,
  getBlockProps,
  RichTextContent,
} from '@/content';
import { __ } from '@/platform';
import type { SupportAttributes } from '@/styles';
import { allTypography } from '../shared/declarations';
import { toParagraph } from '../shared/texts';

/**
 * The m flag makes the anchors match at line ends, so an address on a line of its own is found in
 * the middle of other code; one with words beside it doesn't match. The groups keep what stands
 * before and after the two slashes, which alone are rewritten.
 */
const loneAddress = /^(\s*https?:)\/\/([^\s<>"]+\s*)$/m;

/**
 * Hides shortcodes and lone addresses from the site, which would run the one, and replace the other
 * by the page behind it.
 */
// biome-ignore lint/suspicious/noShadowRestrictedNames: the browser's own one is out of use
export const escape = (content = ''): string =>
  content.replace(/\[/g, '&#91;').replace(loneAddress, '$1&#47;&#47;$2');

const metadata = {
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
      // Translated when the example is read, not when the module loads.
      get content() {
        return __(
          '// A “block” is the abstract term used\n// to describe units of markup that\n// when composed together, form the\n// content or layout of a page.\nregisterBlockType( name, settings );',
        );
      },
    },
  },
} satisfies BlockMetadata;

export type CodeAttributes = AttributesOf<typeof metadata.attributes> & SupportAttributes;

export const code: BlockDefinition<CodeAttributes> = {
  name: metadata.name,
  metadata,
  settings: {
    icon: 'code',
    // The references that escape puts in stand for the same characters once parsed: '[gallery]' is
    // written as '&#91;gallery]' and still reads as '[gallery]'.
    save: ({ attributes: { content } }) => (
      <pre {...getBlockProps()}>
        <RichTextContent tagName="code" value={escape(content)} />
      </pre>
    ),
    transforms: {
      from: [
        {
          type: 'block',
          blocks: ['core/paragraph', 'core/preformatted'],
          // Other attributes, such as colours and sizes, are left behind.
          transform: ({ content, anchor }) => createBlock('core/code', { content, anchor }),
        },
        {
          type: 'raw',
          // This comes before preformatted text, which takes any `pre`.
          priority: 5,
          // The children are elements only, so text beside the one code element doesn't prevent a
          // match.
          isMatch: ({ localName, children }) =>
            localName === 'pre' && children.length === 1 && children[0].localName === 'code',
          schema: { pre: { children: { code: { children: { '#text': {} } } } } },
        },
      ],
      to: [toParagraph],
    },
  },
};
