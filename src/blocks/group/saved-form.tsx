import {
  type AttributesOf,
  type BlockMetadata,
  getBlockProps,
  getInnerBlocksProps,
  type Save,
} from '@/content';
import type { SupportAttributes } from '@/styles';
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

/** Elements that can't hold blocks: a browser would drop the blocks or show them as text. */
const holdsNoBlocks = new Set(
  `area base basefont bgsound body br col embed frame frameset head hr html iframe img input keygen
  link listing meta noembed noframes noscript option param plaintext script select source style
  template textarea title track wbr xmp`.split(/\s+/),
);

/**
 * The element to save a group as. A post may name any, so only one that can hold blocks is used.
 */
export function getContainerTag(tagName: unknown): string {
  const isContainer =
    typeof tagName === 'string' &&
    /^[a-z][\w-]*$/i.test(tagName) &&
    !holdsNoBlocks.has(tagName.toLowerCase());
  return isContainer ? tagName : 'div';
}

export const save: Save<GroupAttributes> = ({ attributes }) => {
  const Tag = getContainerTag(attributes.tagName) as 'div';
  return <Tag {...getInnerBlocksProps(getBlockProps())} />;
};
