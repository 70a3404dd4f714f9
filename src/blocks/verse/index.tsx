/*
 * Defines the verse block: its metadata, its saved HTML, the older forms it can still read and its
 * changes from and to a paragraph. The attribute types are derived from `metadata`, so the schema
 * is the one place to add an attribute. Both older forms reuse that schema, which means that a
 * change to it also alters how they are read.
 */
import {
  type AttributesOf,
  type BlockDefinition,
  type BlockMetadata,
  createBlock,
  getBlockProps,
  RichTextContent,
  type Save,
} from '@/content';
import { __ } from '@/platform';
import type { SupportAttributes } from '@/styles';
import { allTypography } from '../shared/declarations';
import { hasPresetFontInStyle, migrateFontFamily } from '../shared/older-looks';
import { joinContent, toParagraph } from '../shared/texts';

export const metadata = {
  apiVersion: 2,
  name: 'core/verse',
  title: 'Verse',
  category: 'text',
  description: 'Insert poetry. Use special spacing formats. Or quote song lyrics.',
  keywords: ['poetry', 'poem'],
  textdomain: 'default',
  attributes: {
    content: {
      type: 'string',
      source: 'html',
      selector: 'pre',
      default: '',
      __unstablePreserveWhiteSpace: true,
      __experimentalRole: 'content',
    },
    textAlign: { type: 'string' },
  },
  supports: {
    anchor: true,
    color: {
      gradients: true,
      link: true,
      __experimentalDefaultControls: { background: true, text: true },
    },
    typography: {
      ...allTypography,
      __experimentalDefaultControls: { fontSize: true, fontAppearance: true },
    },
    spacing: { margin: true, padding: true },
    __experimentalBorder: { radius: true, width: true, color: true, style: true },
  },
  example: {
    attributes: {
      // A getter, so the poem is translated when the example is read. Its tabs, line breaks and
      // leading spaces are part of the text.
      get content() {
        return __(
          'What crossed the ford before the sun\n\tOn muddy hoofs, without a sound?\nThe miller looked and saw no one,\nA dragon-fly went once around,\nAnd where the cobwebs came undone\n    The morning kept what it had found.',
        );
      },
    },
  },
} satisfies BlockMetadata;

export type VerseAttributes = AttributesOf<typeof metadata.attributes> & SupportAttributes;

/**
 * Alignment is stored as a class: `center` gives `has-text-align-center`, and an unset alignment
 * adds none. The first older form below uses this same function, so changing the markup here
 * changes that form too.
 */
const save: Save<VerseAttributes> = ({ attributes: { content, textAlign } }) => (
  <pre {...getBlockProps({ className: textAlign && `has-text-align-${textAlign}` })}>
    <RichTextContent value={content} />
  </pre>
);

/**
 * The first older form differs from today's in its supports, not in its own markup, and so needs
 * `isEligible` to be told apart by its font.
 */
export const verse: BlockDefinition<VerseAttributes> = {
  name: metadata.name,
  metadata,
  settings: {
    icon: 'verse',
    save,
    merge: joinContent,
    deprecated: [
      {
        attributes: metadata.attributes,
        supports: {
          anchor: true,
          color: { gradients: true, link: true },
          typography: { fontSize: true, __experimentalFontFamily: true },
          spacing: { padding: true },
        },
        save,
        isEligible: hasPresetFontInStyle,
        migrate: migrateFontFamily,
      },
      {
        attributes: metadata.attributes,
        // Here alignment was an inline `text-align` style instead of a class. There is no
        // `migrate`, because the attributes have the same names and meaning as today's.
        save: ({ attributes: { content, textAlign } }) => (
          <pre style={{ textAlign }}>
            <RichTextContent value={content} />
          </pre>
        ),
      },
    ],
    transforms: {
      from: [
        {
          type: 'block',
          blocks: ['core/paragraph'],
          // Passes the paragraph's attributes on without renaming any.
          transform: (attributes) => createBlock('core/verse', attributes),
        },
      ],
      to: [toParagraph],
    },
  },
};
