import type { BlockVariation } from '@/content';
import { __ } from '@/platform';

// The texts are functions, since this module loads before the language is known.
const layouts = [
  ['one-column', () => __('One'), () => __('One column', 'layout-grid')],
  ['two-columns', () => __('Two'), () => __('Two columns', 'layout-grid')],
  ['three-columns', () => __('Three'), () => __('Three columns', 'layout-grid')],
  ['four-columns', () => __('Four'), () => __('Four columns', 'layout-grid')],
] as const;

/** A grid of one to four columns, in this order. */
export const layoutGridVariations = layouts.map(
  ([name, title, description], index): BlockVariation => ({
    name,
    get title() {
      return title();
    },
    get description() {
      return description();
    },
    icon: `GridVariationIcon${index + 1}`,
    innerBlocks: Array.from({ length: index + 1 }, () => ['vantrel/layout-grid-column']),
    isDefault: index === 0,
    scope: ['block'],
  }),
);
