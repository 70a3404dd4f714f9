/*
 * Defines a block that is nothing but an empty element with a height and perhaps a width, hidden
 * from screen readers. Sizes are stored as CSS text today, and the deprecated entry reads posts in
 * which they were numbers. Its migrate hands those numbers to addUnit, so that afterwards one save
 * serves both.
 */
import {
  type Attributes,
  type AttributesOf,
  type BlockDefinition,
  type BlockMetadata,
  getBlockProps,
  type Save,
} from '@/content';
import { getSpacingPresetCssVar, type SupportAttributes } from '@/styles';

const metadata = {
  apiVersion: 2,
  name: 'core/spacer',
  title: 'Spacer',
  category: 'design',
  description: 'Add white space between blocks and customize its height.',
  textdomain: 'default',
  // Both are CSS lengths, references to spacing presets, or "0".
  attributes: {
    height: { type: 'string', default: '100px' },
    width: { type: 'string' },
  },
  usesContext: ['orientation'],
  supports: {
    anchor: true,
    spacing: { margin: ['top', 'bottom'], __experimentalDefaultControls: { margin: true } },
  },
} satisfies BlockMetadata;

export type SpacerAttributes = AttributesOf<typeof metadata.attributes> & SupportAttributes;

/**
 * The attributes keep a preset reference as it was stored; it is turned into CSS here, on writing.
 */
const save: Save<SpacerAttributes> = ({ attributes: { height, width } }) => (
  <div
    {...getBlockProps({
      style: { height: getSpacingPresetCssVar(height), width: getSpacingPresetCssVar(width) },
      'aria-hidden': true,
    })}
  />
);

/**
 * 100 becomes "100px". A missing width, NaN or a text gives undefined, so no size such as
 * "undefinedpx" gets into a post.
 */
const addUnit = (size: unknown) => (Number.isFinite(size) ? `${size}px` : undefined);

export const spacer: BlockDefinition<SpacerAttributes> = {
  name: metadata.name,
  metadata,
  settings: {
    icon: 'resizeCornerNE',
    save,
    deprecated: [
      {
        // In this form both were numbers of pixels.
        attributes: { height: { type: 'number', default: 100 }, width: { type: 'number' } },
        supports: { anchor: true },
        save: ({ attributes: { height, width } }) => <div style={{ height, width }} aria-hidden />,
        migrate: ({ height, width, ...others }: Attributes) => ({
          ...others,
          height: addUnit(height),
          width: addUnit(width),
        }),
      },
    ],
  },
};
