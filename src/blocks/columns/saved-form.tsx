/*
 * Keeps the block's declaration, the attribute types derived from it and the function that writes
 * its markup together. `ColumnsAttributes` is computed from `metadata`, and `save` is typed by it,
 * so a renamed or retyped attribute shows up as a type error in `save`.
 */
import { clsx } from 'clsx';
import {
  type AttributesOf,
  type BlockMetadata,
  getBlockProps,
  getInnerBlocksProps,
  type Save,
} from '@/content';
import type { SupportAttributes } from '@/styles';
import { allBorder, allTypography, templateLock } from '../shared/declarations';

/**
 * It uses `satisfies` rather than a type annotation, which checks the shape but keeps the exact
 * type of each attribute for `AttributesOf` below.
 */
export const metadata = {
  apiVersion: 2,
  name: 'core/columns',
  title: 'Columns',
  category: 'design',
  description: 'Display content in multiple columns, with blocks added to each column.',
  textdomain: 'default',
  attributes: {
    verticalAlignment: { type: 'string' },
    isStackedOnMobile: { type: 'boolean', default: true },
    templateLock,
  },
  supports: {
    anchor: true,
    align: ['wide', 'full'],
    html: false,
    color: {
      gradients: true,
      link: true,
      __experimentalDefaultControls: { background: true, text: true },
    },
    spacing: {
      blockGap: { __experimentalDefault: '2em', sides: ['horizontal', 'vertical'] },
      margin: ['top', 'bottom'],
      padding: true,
      __experimentalDefaultControls: { padding: true, blockGap: true },
    },
    __experimentalLayout: {
      allowSwitching: false,
      allowInheriting: false,
      allowEditing: false,
      default: { type: 'flex', flexWrap: 'nowrap' },
    },
    __experimentalBorder: allBorder,
    typography: { ...allTypography, __experimentalDefaultControls: { fontSize: true } },
  },
} satisfies BlockMetadata;

export type ColumnsAttributes = AttributesOf<typeof metadata.attributes> & SupportAttributes;

export const save: Save<ColumnsAttributes> = ({
  attributes: { verticalAlignment, isStackedOnMobile },
}) => {
  // With "center" and no stacking this gives "are-vertically-aligned-center
  // is-not-stacked-on-mobile". With neither it gives an empty text, which becomes undefined below
  // so that no empty class is passed on.
  const className = clsx(
    verticalAlignment && `are-vertically-aligned-${verticalAlignment}`,
    !isStackedOnMobile && 'is-not-stacked-on-mobile',
  );
  return <div {...getInnerBlocksProps(getBlockProps({ className: className || undefined }))} />;
};
