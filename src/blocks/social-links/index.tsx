import { clsx } from 'clsx';
import {
  type Attributes,
  type BlockDefinition,
  type BlockDeprecation,
  getBlockProps,
  getInnerBlocksProps,
} from '@/content';
import { withoutClasses } from '@/platform';
import { metadata, olderAttributes, type SocialLinksAttributes, save } from './saved-form';

const justification = /(?<!\S)items-justified-(\S+)/;

/** Makes a layout of a class that said on which side of the row the icons stand. */
function migrateJustification(attributes: Attributes): Attributes {
  if (attributes.layout) return attributes;
  const side = justification.exec(attributes.className ?? '')?.[1];
  if (!side) return attributes;
  return {
    ...attributes,
    className:
      withoutClasses(attributes.className, (name) => justification.test(name)) || undefined,
    layout: { type: 'flex', justifyContent: side },
  };
}

const deprecated: readonly BlockDeprecation[] = [
  {
    attributes: olderAttributes,
    supports: metadata.supports,
    save: ({ attributes: { size, iconColorValue, iconBackgroundColorValue } }) => {
      const className = clsx(
        size,
        iconColorValue && 'has-icon-color',
        iconBackgroundColorValue && 'has-icon-background-color',
      );
      const style = {
        '--qz--social-links--icon-color': iconColorValue,
        '--qz--social-links--icon-background-color': iconBackgroundColorValue,
      };
      return <ul {...getInnerBlocksProps(getBlockProps({ className, style }))} />;
    },
    migrate: migrateJustification,
  },
];

export const socialLinks: BlockDefinition<SocialLinksAttributes> = {
  name: metadata.name,
  metadata,
  settings: { icon: 'share', save, deprecated },
};
