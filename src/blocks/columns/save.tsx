/*
 * Writes the saved markup of a columns block: one div around its inner blocks, with classes for
 * vertical alignment and for not stacking.
 */
import { clsx } from 'clsx';
import { getBlockProps, getInnerBlocksProps, type Save } from '@/content';

export const save: Save = ({ attributes: { verticalAlignment, isStackedOnMobile } }) => {
  const className = clsx(
    verticalAlignment && `are-vertically-aligned-${verticalAlignment}`,
    !isStackedOnMobile && 'is-not-stacked-on-mobile',
  );
  return <div {...getInnerBlocksProps(getBlockProps({ className: className || undefined }))} />;
};
