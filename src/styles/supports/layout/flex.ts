/*
 * Turns a flex container's settings into one CSS rule, followed by the theme's gap rules. Tables
 * translate setting names into CSS values, and the orientation decides which property each value
 * goes to. A name missing from its table adds no declaration, except in a column, where
 * justification falls back to the left.
 */
import { __ } from '@/platform';
import { getGapCSSValue } from '../../theme/spacing';
import {
  appendSelectors,
  getBlockGapCSS,
  getWrittenBlockGap,
  type LayoutStyleOptions,
  type LayoutType,
} from './layout-type';

type Values = Readonly<Record<string, string>>;

const alongRow: Values = {
  left: 'flex-start',
  center: 'center',
  right: 'flex-end',
  'space-between': 'space-between',
};
const acrossColumn: Values = {
  left: 'flex-start',
  center: 'center',
  right: 'flex-end',
  stretch: 'stretch',
};
const vertically: Values = {
  top: 'flex-start',
  center: 'center',
  bottom: 'flex-end',
  stretch: 'stretch',
  'space-between': 'space-between',
};

export function getGridGapCSS(options: LayoutStyleOptions, layoutType: string): string {
  if (!options.hasBlockGapSupport) return '';
  // Both directions count here, so a gap of `{ top: '1em' }` becomes `1em 0.5em`.
  const gap = getGapCSSValue(getWrittenBlockGap(options), '0.5em');
  return getBlockGapCSS(options.selector, options.layoutDefinitions, layoutType, gap);
}

/** Children in a row or a column, with justification and wrapping. */
export const flex: LayoutType = {
  name: 'flex',
  get label() {
    return __('Flex');
  },
  getLayoutStyle(options) {
    const { selector, layout = {} } = options;
    const { justifyContent = '', verticalAlignment = '' } = layout;
    const vertical = vertically[verticalAlignment];
    const declarations = layout.flexWrap === 'nowrap' ? ['flex-wrap: nowrap'] : [];
    // The main axis turns with the orientation: vertical alignment is `align-items` in a row but
    // `justify-content` in a column, and justification the reverse.
    if ((layout.orientation ?? 'horizontal') === 'horizontal') {
      if (vertical) declarations.push(`align-items: ${vertical}`);
      if (alongRow[justifyContent])
        declarations.push(`justify-content: ${alongRow[justifyContent]}`);
    } else {
      if (vertical) declarations.push(`justify-content: ${vertical}`);
      declarations.push('flex-direction: column');
      declarations.push(`align-items: ${acrossColumn[justifyContent] ?? acrossColumn.left}`);
    }
    // Without declarations the whole rule is dropped, so that no empty braces are written.
    const rule = declarations.length
      ? `${appendSelectors(selector)} {
				${declarations.join('; ')};
			}`
      : '';
    return rule + getGridGapCSS(options, 'flex');
  },
  getOrientation: (layout) => layout?.orientation ?? 'horizontal',
  getAlignments: () => [],
};
