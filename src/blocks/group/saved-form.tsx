import {
  type AttributesOf,
  type BlockMetadata,
  getBlockProps,
  getInnerBlocksProps,
  type Save,
} from '@/content';
import type { SupportAttributes } from '@/styles';
import { getContainerTag } from '../shared/container-tag';
import { allBorder, allTypography, templateLock } from '../shared/declarations';

export const metadata = {
  apiVersion: 2,
  name: 'core/group',
  title: 'Group',
  category: 'design',
  description: 'Gather blocks in a layout container.',
  keywords: ['container', 'wrapper', 'row', 'section'],
  textdomain: 'default',
  attributes: {
    tagName: { type: 'string', default: 'div' },
    templateLock,
    allowedBlocks: { type: 'array' },
    // Settings of the editor that differ for the blocks inside, by the same names.
    settings: { type: 'object' },
  },
  supports: {
    __experimentalOnEnter: true,
    __experimentalSettings: true,
    align: ['wide', 'full'],
    anchor: true,
    ariaLabel: true,
    html: false,
    color: {
      gradients: true,
      link: true,
      __experimentalDefaultControls: { background: true, text: true },
    },
    spacing: {
      margin: ['top', 'bottom'],
      padding: true,
      blockGap: true,
      __experimentalDefaultControls: { padding: true, blockGap: true },
    },
    dimensions: { minHeight: true },
    __experimentalBorder: allBorder,
    position: { sticky: true },
    typography: { ...allTypography, __experimentalDefaultControls: { fontSize: true } },
    __experimentalLayout: { allowSizingOnChildren: true },
  },
} satisfies BlockMetadata;

export type GroupAttributes = AttributesOf<typeof metadata.attributes> & SupportAttributes;

export const save: Save<GroupAttributes> = ({ attributes }) => {
  const Tag = getContainerTag(attributes.tagName) as 'div';
  return <Tag {...getInnerBlocksProps(getBlockProps())} />;
};
