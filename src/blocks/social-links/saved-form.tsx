import { clsx } from 'clsx';
import {
  type AttributeSchema,
  type AttributesOf,
  type BlockMetadata,
  getBlockProps,
  getInnerBlocksProps,
  type Save,
} from '@/content';
import type { SupportAttributes } from '@/styles';
import { platformSite } from '../shared/platform-site';

/** The attributes as they were before there were labels. */
export const olderAttributes = {
  iconColor: { type: 'string' },
  customIconColor: { type: 'string' },
  iconColorValue: { type: 'string' },
  iconBackgroundColor: { type: 'string' },
  customIconBackgroundColor: { type: 'string' },
  iconBackgroundColorValue: { type: 'string' },
  openInNewTab: { type: 'boolean', default: false },
  size: { type: 'string' },
} as const satisfies AttributeSchema;

const link = (service: string, url: string) => ({
  name: 'core/social-link',
  attributes: { service, url },
});

const { size, ...others } = olderAttributes;

export const metadata = {
  apiVersion: 2,
  name: 'core/social-links',
  title: 'Social Icons',
  category: 'widgets',
  description: 'Display icons linking to your social media profiles or sites.',
  keywords: ['links'],
  textdomain: 'default',
  attributes: { ...others, showLabels: { type: 'boolean', default: false }, size },
  providesContext: {
    openInNewTab: 'openInNewTab',
    showLabels: 'showLabels',
    iconColorValue: 'iconColorValue',
    iconBackgroundColorValue: 'iconBackgroundColorValue',
  },
  supports: {
    align: ['left', 'center', 'right'],
    anchor: true,
    __experimentalExposeControlsToChildren: true,
    __experimentalLayout: {
      allowSwitching: false,
      allowInheriting: false,
      allowVerticalAlignment: false,
      default: { type: 'flex' },
    },
    color: {
      enableContrastChecker: false,
      background: true,
      gradients: true,
      text: false,
      __experimentalDefaultControls: { background: false },
    },
    spacing: {
      blockGap: ['horizontal', 'vertical'],
      margin: true,
      padding: true,
      units: ['px', 'em', 'rem', 'vh', 'vw'],
      __experimentalDefaultControls: { blockGap: true },
    },
  },
  styles: [
    { name: 'default', label: 'Default', isDefault: true },
    { name: 'logos-only', label: 'Logos Only' },
    { name: 'pill-shape', label: 'Pill Shape' },
  ],
  example: {
    innerBlocks: [
      link('corvana', platformSite),
      link('facebook', 'https://www.facebook.com/Corvana/'),
      link('twitter', 'https://twitter.com/Corvana'),
    ],
  },
} satisfies BlockMetadata;

export type SocialLinksAttributes = AttributesOf<typeof metadata.attributes> & SupportAttributes;

export const save: Save<SocialLinksAttributes> = ({ attributes }) => {
  const { size, showLabels, iconColorValue, iconBackgroundColorValue } = attributes;
  const className = clsx(
    size,
    showLabels && 'has-visible-labels',
    iconColorValue && 'has-icon-color',
    iconBackgroundColorValue && 'has-icon-background-color',
  );
  return <ul {...getInnerBlocksProps(getBlockProps({ className }))} />;
};
