import type { AttributesOf, BlockDefinition, BlockMetadata } from '@/content';
import { __ } from '@/platform';
import type { SupportAttributes } from '@/styles';
import { allTypography } from '../shared/declarations';

const border = { color: true, radius: true, width: true } as const;

/** Texts that new blocks get, in the language of the person who inserts them. */
const texts = {
  get buttonText() {
    return __('Search');
  },
  get label() {
    return __('Search');
  },
};

const metadata = {
  apiVersion: 2,
  name: 'core/search',
  title: 'Search',
  category: 'widgets',
  description: 'Help visitors find your content.',
  keywords: ['find'],
  textdomain: 'default',
  attributes: {
    label: { type: 'string', __experimentalRole: 'content' },
    showLabel: { type: 'boolean', default: true },
    placeholder: { type: 'string', default: '', __experimentalRole: 'content' },
    width: { type: 'number' },
    widthUnit: { type: 'string' },
    buttonText: { type: 'string', __experimentalRole: 'content' },
    // One of "button-inside", "button-outside", "no-button" and "button-only".
    buttonPosition: { type: 'string', default: 'button-outside' },
    buttonUseIcon: { type: 'boolean', default: false },
    query: { type: 'object', default: {} },
  },
  supports: {
    align: ['left', 'center', 'right'],
    anchor: true,
    color: {
      gradients: true,
      __experimentalSkipSerialization: true,
      __experimentalDefaultControls: { background: true, text: true },
    },
    typography: {
      ...allTypography,
      __experimentalSkipSerialization: true,
      __experimentalSelector:
        '.qz-block-search__label, .qz-block-search__input, .qz-block-search__button',
      __experimentalDefaultControls: { fontSize: true },
    },
    __experimentalBorder: {
      ...border,
      __experimentalSkipSerialization: true,
      __experimentalDefaultControls: border,
    },
    html: false,
  },
} satisfies BlockMetadata;

export type SearchAttributes = AttributesOf<typeof metadata.attributes> & SupportAttributes;

export const search: BlockDefinition<SearchAttributes> = {
  name: metadata.name,
  metadata,
  settings: {
    icon: 'search',
    variations: [{ name: 'default', isDefault: true, attributes: texts }],
    example: { attributes: texts, viewportWidth: 400 },
  },
};
