/*
 * Assembles the buttons block from its metadata, older forms and transforms, and saves a row as
 * one div around its inner blocks.
 */
import { type BlockDefinition, getBlockProps, getInnerBlocksProps } from '@/content';
import { __ } from '@/platform';
import { deprecated } from './deprecated';
import { metadata } from './metadata';
import { transforms } from './transforms';

const button = (text: () => string) => ({
  name: 'core/button',
  attributes: {
    // The getter puts off the translation until the example is read.
    get text() {
      return text();
    },
  },
});

export const buttons: BlockDefinition = {
  name: metadata.name,
  metadata,
  settings: {
    icon: 'buttons',
    save: ({ attributes: { fontSize, style } }) => {
      // A size in either place is enough for the class; without one, className stays undefined.
      const hasFontSize = fontSize || style?.typography?.fontSize;
      const className = hasFontSize ? 'has-custom-font-size' : undefined;
      return <div {...getInnerBlocksProps(getBlockProps({ className }))} />;
    },
    deprecated,
    transforms,
    example: {
      innerBlocks: [button(() => __('Find out more')), button(() => __('Contact us'))],
    },
  },
};
