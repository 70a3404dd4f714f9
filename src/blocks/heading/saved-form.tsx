import {
  type AttributesOf,
  type BlockMetadata,
  getBlockProps,
  RichTextContent,
  type Save,
} from '@/content';
import { __ } from '@/platform';
import type { SupportAttributes } from '@/styles';
import { allTypography } from '../shared/declarations';

export const metadata = {
  apiVersion: 2,
  name: 'core/heading',
  title: 'Heading',
  category: 'text',
  description:
    'Introduce new sections and organize content to help visitors (and search engines) understand the structure of your content.',
  keywords: ['title', 'subtitle'],
  textdomain: 'default',
  attributes: {
    textAlign: { type: 'string' },
    content: {
      type: 'string',
      source: 'html',
      selector: 'h1,h2,h3,h4,h5,h6',
      default: '',
      __experimentalRole: 'content',
    },
    level: { type: 'number', default: 2 },
    placeholder: { type: 'string' },
  },
  supports: {
    align: ['wide', 'full'],
    anchor: true,
    className: true,
    color: {
      gradients: true,
      link: true,
      __experimentalDefaultControls: { background: true, text: true },
    },
    spacing: { margin: true, padding: true },
    typography: {
      ...allTypography,
      __experimentalDefaultControls: { fontSize: true, fontAppearance: true, textTransform: true },
    },
    __unstablePasteTextInline: true,
    __experimentalSlashInserter: true,
  },
  example: {
    attributes: {
      level: 2,
      get content() {
        return __('Words take wing');
      },
    },
  },
} satisfies BlockMetadata;

export type HeadingAttributes = AttributesOf<typeof metadata.attributes> & SupportAttributes;

export const save: Save<HeadingAttributes> = ({ attributes: { textAlign, content, level } }) => (
  <RichTextContent
    {...getBlockProps({ className: textAlign && `has-text-align-${textAlign}` })}
    tagName={`h${level}`}
    value={content}
  />
);
