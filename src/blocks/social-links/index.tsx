import { clsx } from 'clsx';
import { type BlockDefinition, getBlockProps, getInnerBlocksProps, type Save } from '@/content';
import { deprecated } from './deprecated';
import { metadata } from './metadata';

const save: Save = ({ attributes }) => {
  const { size, showLabels, iconColorValue, iconBackgroundColorValue } = attributes;
  const className = clsx(
    size,
    showLabels && 'has-visible-labels',
    iconColorValue && 'has-icon-color',
    iconBackgroundColorValue && 'has-icon-background-color',
  );
  return <ul {...getInnerBlocksProps(getBlockProps({ className }))} />;
};

export const socialLinks: BlockDefinition = {
  name: metadata.name,
  metadata,
  settings: { icon: 'share', save, deprecated },
};
