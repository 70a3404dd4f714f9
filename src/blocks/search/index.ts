import type { BlockDefinition } from '@/content';
import { __ } from '@/platform';
import { allTypography } from '../shared/all-typography';

const border = { color: true, radius: true, width: true } as const;

/** In the language of whoever inserts the block. */
const texts = {
  get buttonText() {
    return __('Search');
  },
  get label() {
    return __('Search');
  },
};

export const search: BlockDefinition = {
  name: 'core/search',
  metadata: {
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
      // "button-inside", "button-outside", "no-button" or "button-only".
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
  },
  settings: {
    icon: 'search',
    variations: [{ name: 'default', isDefault: true, attributes: texts }],
    example: { attributes: texts, viewportWidth: 400 },
  },
};
