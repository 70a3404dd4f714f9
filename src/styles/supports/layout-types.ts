import type { BlockStyleObject } from '@/document';
import { __, sprintf } from '@/platform';
import { getGapBoxControlValueFromStyle, getGapCSSValue } from '../theme/spacing';
import { getCSSRules } from '../theme/style-rules';
import type { BlockLayout } from './layout';
import { shouldSkipSerialization } from './support';

export interface AlignmentOption {
  readonly name: string;
  /** A hint such as "Max 650px wide". */
  readonly info?: string;
}

/** A theme's description of a layout type. */
export interface LayoutDefinition {
  readonly className?: string;
  /** Rules that put a gap between the children; an empty value in them stands for the gap. */
  readonly spacingStyles?: readonly {
    readonly selector?: string;
    readonly rules?: Readonly<Record<string, string | null>>;
  }[];
}
export type LayoutDefinitions = Readonly<Record<string, LayoutDefinition>>;

export interface LayoutStyleOptions {
  /** Selector of the container. */
  readonly selector: string;
  readonly layout?: BlockLayout;
  readonly style?: BlockStyleObject;
  readonly blockName: string;
  readonly hasBlockGapSupport?: boolean;
  readonly layoutDefinitions?: LayoutDefinitions;
}

export interface LayoutType {
  readonly name: string;
  /** What the type is called; translated when it is read. */
  readonly label: string;
  readonly getLayoutStyle: (options: LayoutStyleOptions) => string;
  readonly getOrientation: (layout?: BlockLayout) => 'horizontal' | 'vertical';
  readonly getAlignments: (
    layout?: BlockLayout,
    isBlockBasedTheme?: boolean,
  ) => readonly AlignmentOption[];
}

/** Every selector of the list inside the editor's canvas, the suffix behind each. */
export const appendSelectors = (selectors: string, suffix = ''): string =>
  selectors
    .split(',')
    .map((selector) => `.editor-styles-wrapper ${selector}${suffix && ` ${suffix}`}`)
    .join(',');

/** The theme's rules that put a gap between a container's children. */
export function getBlockGapCSS(
  selector: string,
  definitions: LayoutDefinitions | undefined,
  layoutType: string,
  gap: string | null | undefined,
): string {
  const spacingStyles = gap ? (definitions?.[layoutType]?.spacingStyles ?? []) : [];
  return spacingStyles
    .map(({ selector: inner = '', rules = {} }) => {
      const declarations = Object.entries(rules).map(([key, value]) => `${key}: ${value || gap}`);
      return `${appendSelectors(selector, inner.trim())} { ${declarations.join('; ')}; }`;
    })
    .join('');
}

/** The gap that the container's style asks for, unless its type writes the gap itself. */
const getWrittenBlockGap = ({ style, blockName }: LayoutStyleOptions) =>
  shouldSkipSerialization(blockName, 'spacing', 'blockGap') ? undefined : style?.spacing?.blockGap;

const WHOLE_LENGTH = /^(?!0)\d+(px|em|rem|vw|vh|%)?$/i;

/** Hints for the person: how wide a block gets with each alignment. */
export function getAlignmentsInfo({
  contentSize = '',
  wideSize = '',
  type = 'default',
}: BlockLayout): { readonly none?: string; readonly wide?: string } {
  const hint = (size: string) => sprintf(__('Max %s wide'), size);
  return {
    ...(type === 'constrained' && WHOLE_LENGTH.test(contentSize) && { none: hint(contentSize) }),
    ...(WHOLE_LENGTH.test(wideSize) && { wide: hint(wideSize) }),
  };
}

/** The alignments that a vertical layout offers its children. */
function getVerticalAlignments(layout: BlockLayout, hasSizes: boolean): readonly AlignmentOption[] {
  const info: Readonly<Record<string, string | undefined>> = getAlignmentsInfo(layout);
  const { alignments, wideSize, contentSize } = layout;
  const names = alignments
    ? [...(alignments.includes('none') ? [] : ['none']), ...alignments]
    : [
        'none',
        ...(hasSizes && wideSize ? ['wide'] : []),
        ...(hasSizes && contentSize ? ['full'] : []),
        'left',
        'center',
        'right',
      ];
  return names.map((name) => (info[name] ? { name, info: info[name] } : { name }));
}

/**
 * The gap rules of a layout whose children follow each other downwards: it has a gap only between
 * rows.
 */
function getRowGapCSS(options: LayoutStyleOptions, layoutType: string): string {
  if (!options.hasBlockGapSupport) return '';
  const gap = getGapCSSValue(getGapBoxControlValueFromStyle(getWrittenBlockGap(options))?.top);
  return getBlockGapCSS(options.selector, options.layoutDefinitions, layoutType, gap);
}

/** Children below each other, over the whole width. */
const flow: LayoutType = {
  name: 'default',
  get label() {
    return __('Flow');
  },
  getLayoutStyle: (options) => getRowGapCSS(options, 'default'),
  getOrientation: () => 'vertical',
  getAlignments: (layout = {}, isBlockBasedTheme = false) =>
    getVerticalAlignments(layout, !isBlockBasedTheme),
};

const ORDINARY_CHILDREN = '> :where(:not(.alignleft):not(.alignright):not(.alignfull))';
const FULL_CHILDREN = '> .alignfull';

const margin = (isAtEdge: boolean) => `${isAtEdge ? '0' : 'auto'} !important`;

function getWidthRules(selector: string, layout: BlockLayout): string {
  const { contentSize, wideSize, justifyContent } = layout;
  if (!contentSize && !wideSize) return '';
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

function getJustificationRule(selector: string, { justifyContent }: BlockLayout): string {
  if (justifyContent !== 'left' && justifyContent !== 'right') return '';
  return `${appendSelectors(selector, ORDINARY_CHILDREN)}
			{ margin-${justifyContent}: ${margin(true)}; }`;
}

/** A rule that has children of full width reach over the container's padding. */
const getOverhangRule = (selector: string, side: string, padding: unknown) => `
					${appendSelectors(selector, FULL_CHILDREN)} {
						margin-${side}: calc(${padding} * -1);
					}
					`;

/** Children below each other, kept within a content width. */
const constrained: LayoutType = {
  name: 'constrained',
  get label() {
    return __('Constrained');
  },
  getLayoutStyle(options) {
    const { selector, layout = {}, style } = options;
    const sides: Readonly<Record<string, string>> = { paddingRight: 'right', paddingLeft: 'left' };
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
  getAlignments: (layout = {}) => getVerticalAlignments(layout, true),
};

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

function getGridGapCSS(options: LayoutStyleOptions, layoutType: string): string {
  if (!options.hasBlockGapSupport) return '';
  const gap = getGapCSSValue(getWrittenBlockGap(options), '0.5em');
  return getBlockGapCSS(options.selector, options.layoutDefinitions, layoutType, gap);
}

/** Children in a row or a column, with justification and wrapping. */
const flex: LayoutType = {
  name: 'flex',
  get label() {
    return __('Flex');
  },
  getLayoutStyle(options) {
    const { selector, layout = {} } = options;
    const { justifyContent = '', verticalAlignment = '' } = layout;
    const vertical = vertically[verticalAlignment];
    const declarations = layout.flexWrap === 'nowrap' ? ['flex-wrap: nowrap'] : [];
    if ((layout.orientation ?? 'horizontal') === 'horizontal') {
      if (vertical) declarations.push(`align-items: ${vertical}`);
      if (alongRow[justifyContent])
        declarations.push(`justify-content: ${alongRow[justifyContent]}`);
    } else {
      if (vertical) declarations.push(`justify-content: ${vertical}`);
      declarations.push('flex-direction: column');
      declarations.push(`align-items: ${acrossColumn[justifyContent] ?? acrossColumn.left}`);
    }
    const rule = declarations.length
      ? `${appendSelectors(selector)} {
				${declarations.join('; ')};
			}`
      : '';
    return rule + getGridGapCSS(options, 'flex');
  },
  getOrientation: (layout) =>
    (layout?.orientation ?? 'horizontal') === 'horizontal' ? 'horizontal' : 'vertical',
  getAlignments: () => [],
};

/** Children in as many columns of a least width as fit into the container. */
const grid: LayoutType = {
  name: 'grid',
  get label() {
    return __('Grid');
  },
  getLayoutStyle(options) {
    const { minimumColumnWidth = '12rem' } = options.layout ?? {};
    const columns = `repeat(auto-fill, minmax(min(${minimumColumnWidth}, 100%), 1fr))`;
    const rule = minimumColumnWidth
      ? `${appendSelectors(options.selector)} { grid-template-columns: ${columns}; }`
      : '';
    return rule + getGridGapCSS(options, 'grid');
  },
  getOrientation: () => 'horizontal',
  getAlignments: () => [],
};

const layoutTypes: readonly LayoutType[] = [flow, flex, constrained, grid];

export const getLayoutTypes = (): readonly LayoutType[] => layoutTypes;

/**
 * The layout type of a name. A post may name one that doesn't exist: the flow layout takes its
 * place.
 */
export const getLayoutType = (name = 'default'): LayoutType =>
  layoutTypes.find((type) => type.name === name) ?? flow;
