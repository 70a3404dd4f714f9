import { __ } from '@/platform';

export interface BlockCategory {
  readonly slug: string;
  readonly title: string;
  readonly icon?: any;
}

/** Titles are translated at each reading: this module loads before the language is known. */
const category = (slug: string, title: () => string): BlockCategory => ({
  slug,
  get title() {
    return title();
  },
});

export const defaultCategories: readonly BlockCategory[] = [
  category('text', () => __('Text')),
  category('media', () => __('Media')),
  category('design', () => __('Design')),
  category('widgets', () => __('Widgets')),
  category('theme', () => __('Theme')),
  category('embed', () => __('Embeds')),
  category('reusable', () => __('Reusable blocks')),
];
