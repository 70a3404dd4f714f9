/*
 * Declares the column of a layout grid and writes its markup for posts. One function makes both
 * the current and the older form, which differ in a single class. The ground is stored either as a
 * class, for a color of the theme, or as an inline style, for a custom one.
 */
import { clsx } from 'clsx';
import {
  type AttributesOf,
  type BlockDefinition,
  type BlockMetadata,
  getInnerBlocksProps,
  type Save,
} from '@/content';
import { __ } from '@/platform';
import { getColorClassName, type SupportAttributes } from '@/styles';

const metadata = {
  name: 'vantrel/layout-grid-column',
  // A getter, so the text is translated when it is read and not when the module loads.
  get title() {
    return __('Column', 'layout-grid');
  },
  get description() {
    return __('A column used inside a Layout Grid block.', 'layout-grid');
  },
  category: 'design',
  parent: ['vantrel/layout-grid'],
  attributes: {
    backgroundColor: { type: 'string' },
    customBackgroundColor: { type: 'string' },
    padding: { type: 'string', default: 'none' },
    verticalAlignment: { type: 'string' },
  },
  supports: { inserter: false, reusable: false, html: false },
} satisfies BlockMetadata;

export type LayoutGridColumnAttributes = AttributesOf<typeof metadata.attributes> &
  SupportAttributes;

/** The form of a column; older ones said that it has a ground only where that is the theme's. */
const createSave =
  (namesEveryGround: boolean): Save<LayoutGridColumnAttributes> =>
  ({ attributes }) => {
    const { backgroundColor, customBackgroundColor, padding, verticalAlignment } = attributes;
    const colorClass = getColorClassName('background-color', backgroundColor);
    // With small padding and a custom ground, the current form gives the padding class and
    // "has-background", the older one the padding class alone. Values that are falsy leave no
    // class.
    const className = clsx(
      attributes.className,
      `qz-block-vantrel-layout-grid__padding-${padding}`,
      (backgroundColor || (namesEveryGround && customBackgroundColor)) && 'has-background',
      colorClass,
      verticalAlignment && `is-vertically-aligned-${verticalAlignment}`,
    );
    // The class of a theme color wins: a custom color is written only without it.
    const style = colorClass ? undefined : { backgroundColor: customBackgroundColor };
    return <div {...getInnerBlocksProps({ className, style })} />;
  };

export const layoutGridColumn: BlockDefinition<LayoutGridColumnAttributes> = {
  name: metadata.name,
  metadata,
  settings: {
    icon: 'GridColumnIcon',
    save: createSave(true),
    deprecated: [{ attributes: metadata.attributes, save: createSave(false) }],
    // The canvas shows the ground, and texts that can be read on it.
    getEditWrapperProps: ({ customBackgroundColor: backgroundColor }) =>
      backgroundColor ? { style: { backgroundColor } } : {},
  },
};
