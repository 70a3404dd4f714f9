/*
 * Builds the CSS for a grid container: a rule for its columns, then the gap rules that the flex
 * module makes for type 'grid'.
 */
import { __ } from '@/platform';
import { getGridGapCSS } from './flex';
import { appendSelectors, type LayoutType } from './layout-type';

/** As many columns of a least width as fit the container. */
export const grid: LayoutType = {
  name: 'grid',
  get label() {
    return __('Grid');
  },
  getLayoutStyle(options) {
    const { minimumColumnWidth = '12rem' } = options.layout ?? {};
    // The inner min() lets columns shrink with a narrow container: 12rem columns in an 8rem
    // container become 8rem instead of overflowing.
    const columns = `repeat(auto-fill, minmax(min(${minimumColumnWidth}, 100%), 1fr))`;
    const rule = minimumColumnWidth
      ? `${appendSelectors(options.selector)} { grid-template-columns: ${columns}; }`
      : '';
    return rule + getGridGapCSS(options, 'grid');
  },
  getOrientation: () => 'horizontal',
  getAlignments: () => [],
};
