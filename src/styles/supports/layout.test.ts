/*
 * Pins down the CSS text, alignment lists and class names that a container gets from its layout.
 * Most style cases go through one helper that picks the layout type by the layout's own `type` and
 * flattens whitespace, so they compare rules and not indentation; one case compares the raw text.
 * Gap rules appear only where a case passes both theme definitions and gap support.
 */
import { describe, expect, test } from 'vitest';
import {
  type AlignmentSettings,
  type BlockLayout,
  getBlockAlignmentOptions,
  getLayoutClasses,
} from './layout';
import { getLayoutType, type LayoutStyleOptions } from './layout-types';

const css = (layout: BlockLayout, options: Partial<LayoutStyleOptions> = {}) =>
  getLayoutType(layout.type)
    .getLayoutStyle({ selector: '.c', blockName: 'core/group', layout, ...options })
    .replace(/\s+/g, ' ')
    .trim();

/**
 * A null value is where the gap gets filled in. The spaces around the first selector are trimmed
 * before it is joined to the container's.
 */
const layoutDefinitions = {
  default: { spacingStyles: [{ selector: ' > * + * ', rules: { 'margin-top': null } }] },
  flex: { spacingStyles: [{ selector: '', rules: { gap: null } }] },
};

describe('getLayoutStyle', () => {
  test('writes a flex container to the letter', () => {
    // Names no `type`, because this case asks for the flex layout directly. Its tabs and line
    // breaks count.
    const layout = { justifyContent: 'space-between', verticalAlignment: 'top' };
    expect(
      getLayoutType('flex').getLayoutStyle({ selector: '.c', blockName: 'core/group', layout }),
    ).toBe(
      '.editor-styles-wrapper .c {\n\t\t\t\talign-items: flex-start; justify-content: space-between;\n\t\t\t}',
    );
  });

  // Plain flex has no declarations and so no rule. An unknown type falls back to flow, which
  // writes nothing but gaps. In a column, "space-between" has no cross-axis value and becomes
  // `flex-start`.
  test.each<[BlockLayout, string]>([
    [{ type: 'flex' }, ''],
    [
      { type: 'flex', orientation: 'vertical', justifyContent: 'space-between' },
      '.editor-styles-wrapper .c { flex-direction: column; align-items: flex-start; }',
    ],
    [
      { type: 'grid' },
      '.editor-styles-wrapper .c { grid-template-columns: repeat(auto-fill, minmax(min(12rem, 100%), 1fr)); }',
    ],
    [{ type: 'made-up' }, ''],
    [
      { type: 'constrained', justifyContent: 'left' },
      '.editor-styles-wrapper .c > :where(:not(.alignleft):not(.alignright):not(.alignfull)) { margin-left: 0 !important; }',
    ],
  ])('%j', (layout, text) => {
    expect(css(layout)).toBe(text);
  });

  test('puts the gap where the theme says', () => {
    const gap = (type: string, blockGap: string | object) =>
      css(
        { type },
        { layoutDefinitions, hasBlockGapSupport: true, style: { spacing: { blockGap } } },
      );
    expect(gap('default', 'var:preset|spacing|40')).toBe(
      '.editor-styles-wrapper .c > * + * { margin-top: var(--qz--preset--spacing--40); }',
    );
    // Flow reads only the top side of a gap, so a left one alone gives no rule.
    expect(gap('default', { left: '1em' })).toBe('');
    // The missing left side takes the fallback of 0.5em.
    expect(gap('flex', { top: '1em' })).toBe('.editor-styles-wrapper .c { gap: 1em 0.5em; }');
  });

  test('lets full-width children reach over the padding', () => {
    // The top padding must leave no trace, as only the left and right sides are reached over.
    const style = { spacing: { padding: { top: '1px', right: '2px' } } };
    expect(css({ type: 'constrained' }, { style })).toBe(
      '.editor-styles-wrapper .c > .alignfull { margin-right: calc(2px * -1); }',
    );
  });
});

describe('getBlockAlignmentOptions', () => {
  // A layout's own list lets "wide" and "full" through even without `alignWide`. An empty list
  // leaves "none" alone, and a lone "none" counts as no choice.
  test.each<[BlockLayout, AlignmentSettings, string]>([
    [{}, { alignWide: true }, 'none left center right wide full'],
    [{}, { alignWide: false }, 'none left center right'],
    [{ alignments: ['wide', 'full'] }, {}, 'wide full'],
    [{ alignments: ['wide', 'full'] }, { supportsLayout: true }, 'none wide full'],
    [{ alignments: [] }, { supportsLayout: true }, ''],
    [{ contentSize: '1px' }, { supportsLayout: true }, 'none full left center right'],
    [{ type: 'flex' }, { alignWide: true }, ''],
  ])('inside %j with %j: %s', (layout, settings, names) => {
    const options = getBlockAlignmentOptions(undefined, layout, settings);
    expect(options.map(({ name }) => name).join(' ')).toBe(names);
  });
});

test('names the classes of a container', () => {
  const layout = { type: 'flex', orientation: 'vertical', justifyContent: 'space-between' };
  expect(getLayoutClasses('core/group', { layout: { ...layout, flexWrap: 'nowrap' } })).toEqual([
    'is-vertical',
    'is-content-justification-space-between',
    'is-nowrap',
  ]);
  const settings = {
    definitions: { constrained: { className: 'is-layout-constrained' } },
    useRootPaddingAwareAlignments: true,
  };
  // `inherit` alone makes the layout constrained, which is how the definition's class is found.
  expect(getLayoutClasses('core/group', { layout: { inherit: true } }, settings)).toEqual([
    'is-layout-constrained',
    'qz-block-group-is-layout-constrained',
    'has-global-padding',
  ]);
});
