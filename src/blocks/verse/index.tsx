import {
  type Attributes,
  type BlockDefinition,
  createBlock,
  getBlockProps,
  RichTextContent,
  type Save,
} from '@/content';
import { joinContent } from '../shared/join-content';
import { hasPresetFontInStyle, migrateFontFamily } from '../shared/migrate-font-family';
import { toParagraph } from '../shared/to-paragraph';
import { metadata } from './metadata';

const save: Save = ({ attributes: { content, textAlign } }) => (
  <pre {...getBlockProps({ className: textAlign && `has-text-align-${textAlign}` })}>
    <RichTextContent value={content} />
  </pre>
);

export const verse: BlockDefinition = {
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
          transform: (attributes: Attributes) => createBlock('core/verse', attributes),
        },
      ],
      to: [toParagraph],
    },
  },
};
