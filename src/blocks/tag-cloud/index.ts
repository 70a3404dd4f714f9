/*
 * Defines the tag cloud block: its attributes with their defaults, what it supports, and how it
 * turns into the categories block and back. The types of the attributes are derived from
 * `metadata`, so a new attribute is added there alone.
 */
import {
  type AttributesOf,
  type BlockDefinition,
  type BlockMetadata,
  createBlock,
} from '@/content';
import type { SupportAttributes } from '@/styles';
import { allTypography } from '../shared/declarations';

/**
 * Takes the font size and the text decoration out of the shared typography supports. The block has
 * its own smallest and largest size instead.
 */
const { fontSize, __experimentalTextDecoration, ...typography } = allTypography;

const metadata = {
  apiVersion: 2,
  name: 'core/tag-cloud',
  title: 'Tag Cloud',
  category: 'widgets',
  description: 'A cloud of your most used tags.',
  textdomain: 'default',
  attributes: {
    numberOfTags: { type: 'number', default: 45, minimum: 1, maximum: 100 },
    taxonomy: { type: 'string', default: 'post_tag' },
    showTagCounts: { type: 'boolean', default: false },
    smallestFontSize: { type: 'string', default: '8pt' },
    largestFontSize: { type: 'string', default: '22pt' },
  },
  supports: {
    html: false,
    anchor: true,
    align: true,
    spacing: { margin: true, padding: true },
    typography,
  },
  styles: [
    { name: 'default', label: 'Default', isDefault: true },
    { name: 'outline', label: 'Outline' },
  ],
  example: {},
} satisfies BlockMetadata;

export type TagCloudAttributes = AttributesOf<typeof metadata.attributes> & SupportAttributes;

export const tagCloud: BlockDefinition<TagCloudAttributes> = {
  name: metadata.name,
  metadata,
  settings: {
    icon: 'tag',
    transforms: {
      from: [
        {
          type: 'block',
          blocks: ['core/categories'],
          // Starts with the default attributes; nothing is carried over from the categories block.
          transform: () => createBlock('core/tag-cloud'),
        },
      ],
      to: [
        {
          type: 'block',
          blocks: ['core/categories'],
          // Settings such as `numberOfTags` are lost on the way, so changing there and back resets
          // them.
          transform: () => createBlock('core/categories'),
        },
      ],
    },
  },
};
