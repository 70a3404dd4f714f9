/*
 * Defines the `core/column` block: its metadata, the markup it saves, and the conversion of an
 * older form whose width was numeric. Both forms share one `save`, which passes the width through
 * `getFlexBasis`, so that numbers and texts end up as the same kind of CSS value. The attribute
 * types are derived from the metadata, so a change there reaches `save` and the exported
 * definition, too.
 */
import {
  type AttributesOf,
  type BlockDefinition,
  type BlockMetadata,
  getBlockProps,
  getInnerBlocksProps,
  type Save,
} from '@/content';
import type { SupportAttributes } from '@/styles';
import { allTypography, templateLock } from '../shared/declarations';

const border = { color: true, style: true, width: true } as const;

const metadata = {
  apiVersion: 2,
  name: 'core/column',
  title: 'Column',
  category: 'text',
  parent: ['core/columns'],
  description: 'A single column within a columns block.',
  textdomain: 'default',
  attributes: {
    verticalAlignment: { type: 'string' },
    // The width with its unit; without a width the column has an equal share.
    width: { type: 'string' },
    allowedBlocks: { type: 'array' },
    templateLock,
  },
  supports: {
    anchor: true,
    reusable: false,
    html: false,
    color: {
      gradients: true,
      link: true,
      __experimentalDefaultControls: { background: true, text: true },
    },
    spacing: {
      blockGap: true,
      padding: true,
      __experimentalDefaultControls: { padding: true, blockGap: true },
    },
    __experimentalBorder: { ...border, __experimentalDefaultControls: border },
    typography: { ...allTypography, __experimentalDefaultControls: { fontSize: true } },
    __experimentalLayout: true,
  },
} satisfies BlockMetadata;

export type ColumnAttributes = AttributesOf<typeof metadata.attributes> & SupportAttributes;

/**
 * The width as it is saved. Stored posts have percentages with up to twelve decimals, and other
 * widths as they were typed.
 */
function getFlexBasis(width: unknown): string | undefined {
  // Numbers come from the older form, which shares this function through `save`: 50 gives "50%".
  if (typeof width === 'number') return `${width}%`;
  // A text without a digit, such as "auto", gives no flex basis, and `save` then passes no style
  // at all.
  if (typeof width !== 'string' || !/\d/.test(width)) return undefined;
  if (!width.endsWith('%')) return width;
  // "33.333333333333336%" becomes "33.333333333333%", and "50.0%" becomes "50%", since the text is
  // written anew from the number.
  const percent = Math.round(Number.parseFloat(width) * 1e12) / 1e12;
  // A text can hold a digit and still not begin with a number, as "a5%" does.
  return Number.isNaN(percent) ? undefined : `${percent}%`;
}

const save: Save<ColumnAttributes> = ({ attributes: { verticalAlignment, width } }) => {
  const className = verticalAlignment && `is-vertically-aligned-${verticalAlignment}`;
  const flexBasis = getFlexBasis(width);
  const style = flexBasis === undefined ? undefined : { flexBasis };
  return <div {...getInnerBlocksProps(getBlockProps({ className, style }))} />;
};

export const column: BlockDefinition<ColumnAttributes> = {
  name: metadata.name,
  metadata,
  settings: {
    icon: 'column',
    save,
    deprecated: [
      {
        // In this form the width was a number and meant percent.
        attributes: { ...metadata.attributes, width: { type: 'number' } },
        supports: metadata.supports,
        save,
        // `Number.isFinite` doesn't convert its argument, so neither "50%" nor a missing width
        // makes a block eligible.
        isEligible: ({ width }) => Number.isFinite(width),
        migrate: (attributes) =>
          Number.isFinite(attributes.width)
            ? { ...attributes, width: `${attributes.width}%` }
            : attributes,
      },
    ],
  },
};
