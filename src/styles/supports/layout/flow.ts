import { __ } from '@/platform';
import { getGapBoxControlValueFromStyle, getGapCSSValue } from '../../theme/spacing';
import { getVerticalAlignments } from './alignments';
import {
  getBlockGapCSS,
  getWrittenBlockGap,
  type LayoutStyleOptions,
  type LayoutType,
} from './layout-type';

/** The gap rules of a layout whose children follow each other downwards: only rows have a gap. */
export function getRowGapCSS(options: LayoutStyleOptions, layoutType: string): string {
  if (!options.hasBlockGapSupport) return '';
  const gap = getGapCSSValue(getGapBoxControlValueFromStyle(getWrittenBlockGap(options))?.top);
  return getBlockGapCSS(options.selector, options.layoutDefinitions, layoutType, gap);
}

/** Children below each other, over the whole width. */
export const flow: LayoutType = {
  name: 'default',
  get label() {
    return __('Flow');
  },
  getLayoutStyle: (options) => getRowGapCSS(options, 'default'),
  getOrientation: () => 'vertical',
  getAlignments: (layout = {}, isBlockBasedTheme = false) =>
    getVerticalAlignments(layout, !isBlockBasedTheme),
};
