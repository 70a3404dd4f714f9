/*
 * Holds the declaration of the buttons block and the function that writes it. They stand apart
 * from the block's definition because the older forms need the supports too, and the definition
 * imports those forms: keeping both there would make the imports circular.
 */
import { type BlockMetadata, getBlockProps, getInnerBlocksProps, type Save } from '@/content';
import type { SupportAttributes } from '@/styles';
import { allTypography } from '../shared/declarations';

export const metadata = {
  apiVersion: 2,
  name: 'core/buttons',
  title: 'Buttons',
  category: 'design',
  description: 'Prompt visitors to take action with a group of button-style links.',
  keywords: ['link'],
  textdomain: 'default',
  supports: {
    anchor: true,
    align: ['wide', 'full'],
    html: false,
    __experimentalExposeControlsToChildren: true,
    spacing: {
      blockGap: true,
      margin: ['top', 'bottom'],
      __experimentalDefaultControls: { blockGap: true },
    },
    typography: { ...allTypography, __experimentalDefaultControls: { fontSize: true } },
    __experimentalLayout: {
      allowSwitching: false,
      allowInheriting: false,
      default: { type: 'flex' },
    },
  },
} satisfies BlockMetadata;

/**
 * The metadata declares no attributes, so those of the supports are all there are.
 */
export type ButtonsAttributes = SupportAttributes;

export const save: Save<ButtonsAttributes> = ({ attributes: { fontSize, style } }) => {
  // A row with '20px' in style.typography.fontSize and no fontSize still gets the class.
  const hasFontSize = fontSize || style?.typography?.fontSize;
  const className = hasFontSize ? 'has-custom-font-size' : undefined;
  return <div {...getInnerBlocksProps(getBlockProps({ className }))} />;
};
