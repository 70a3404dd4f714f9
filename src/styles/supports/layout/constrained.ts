/*
 * Writes the rules for a container whose stacked children are limited to a maximum width. The
 * style text joins width limits, a justification margin, negative margins against the side padding
 * and the row gap shared with the flow layout. Each part is empty when its setting is absent, so a
 * bare layout yields an empty string.
 */
import { __ } from '@/platform';
import { getCSSRules } from '../../theme/style-rules';
import { getVerticalAlignments } from './alignments';
import { getRowGapCSS } from './flow';
import { appendSelectors, type BlockLayout, type LayoutType } from './layout-type';

/**
 * `:where` adds no specificity, however many classes it excludes.
 */
const ORDINARY_CHILDREN = '> :where(:not(.alignleft):not(.alignright):not(.alignfull))';
const FULL_CHILDREN = '> .alignfull';

const margin = (isAtEdge: boolean) => `${isAtEdge ? '0' : 'auto'} !important`;

function getWidthRules(selector: string, layout: BlockLayout): string {
  const { contentSize, wideSize, justifyContent } = layout;
  if (!contentSize && !wideSize) return '';
  // Either size stands in for the other when that one is undefined: with only a `wideSize` of
  // 900px, ordinary children also get 900px.
  return `
					${appendSelectors(selector, ORDINARY_CHILDREN)} {
						max-width: ${contentSize ?? wideSize};
						margin-left: ${margin(justifyContent === 'left')};
						margin-right: ${margin(justifyContent === 'right')};
					}
					${appendSelectors(selector, '> .alignwide')}  {
						max-width: ${wideSize ?? contentSize};
					}
					${appendSelectors(selector, FULL_CHILDREN)} {
						max-width: none;
					}
				`;
}

/**
 * Works without any sizes too, when the width rules, which set the same margin, are left out.
 */
function getJustificationRule(selector: string, { justifyContent }: BlockLayout): string {
  if (justifyContent !== 'left' && justifyContent !== 'right') return '';
  return `${appendSelectors(selector, ORDINARY_CHILDREN)}
			{ margin-${justifyContent}: ${margin(true)}; }`;
}

/** Children of full width reach over the container's padding. */
const getOverhangRule = (selector: string, side: string, padding: unknown) => `
					${appendSelectors(selector, FULL_CHILDREN)} {
						margin-${side}: calc(${padding} * -1);
					}
					`;

/** Children below each other, held to a content width. */
export const constrained: LayoutType = {
  name: 'constrained',
  get label() {
    return __('Constrained');
  },
  getLayoutStyle(options) {
    const { selector, layout = {}, style } = options;
    const sides: Readonly<Record<string, string>> = { paddingRight: 'right', paddingLeft: 'left' };
    // Padding is expanded to single sides first; top and bottom are dropped, since full width only
    // concerns left and right.
    const overhang = style?.spacing?.padding
      ? getCSSRules(style)
          .filter(({ key }) => key in sides)
          .map(({ key, value }) => getOverhangRule(selector, sides[key], value))
      : [];
    return [
      getWidthRules(selector, layout),
      getJustificationRule(selector, layout),
      ...overhang,
      getRowGapCSS(options, 'constrained'),
    ].join('');
  },
  getOrientation: () => 'vertical',
  // Sizes count here whatever the theme, whereas flow ignores them in a block-based one.
  getAlignments: (layout = {}) => getVerticalAlignments(layout, true),
};
