/*
 * Compares the exact CSS that a configuration turns into, for the whole sheet, for the layout
 * rules alone and for the custom properties. The selectors of a few block types are written by
 * hand and shared by the tests, so no block type has to be registered. Most expectations are full
 * strings, which makes the order of the rules part of what is tested: where selectors weigh the
 * same, the later rule wins.
 */
import { describe, expect, test } from 'vitest';
import type { GlobalStylesConfig } from '@/styles';
import type { BlockSelectors } from './block-selectors';
import { getLayoutStyles, type PageLayoutDefinition } from './layout-rules';
import { toCustomProperties } from './presets';
import { toStyles } from './style-sheet';

const block = (name: string, selector: string, more: object = {}) => ({
  [name]: { name, selector, duotoneSelector: false, featureSelectors: {}, ...more },
});
/**
 * The list has two selectors, so that whatever is added to a selector has to be added to both. The
 * image has the special cases: a selector for a whole feature, one for a single property of a
 * feature, one for its filter and one for a variation.
 */
const blocks = {
  ...block('core/quote', '.quote'),
  ...block('core/list', 'ol,ul'),
  ...block('core/image', '.image', {
    duotoneSelector: '.image img',
    featureSelectors: { border: '.image img, .image i', typography: { fontSize: '.image b' } },
    styleVariationSelectors: { round: '.is-style-round.image' },
  }),
  ...block('core/group', '.group', { hasLayoutSupport: true, fallbackGapValue: '2em' }),
} as BlockSelectors;

/**
 * A null among the rules marks where the gap goes. With a gap of 1rem, this one comes out as "gap:
 * 1rem", while a value such as the '0' in the layout below is written as it is.
 */
const flex: PageLayoutDefinition = {
  name: 'flex',
  className: 'is-layout-flex',
  displayMode: 'flex',
  spacingStyles: [{ rules: { gap: null } }],
};
const flow: PageLayoutDefinition = {
  name: 'default',
  className: 'is-layout-flow',
  baseStyles: [{ selector: ' > .alignleft', rules: { float: 'left', 'margin-right': '2em' } }],
  spacingStyles: [{ selector: ' > *', rules: { 'margin-top': null, 'margin-bottom': '0' } }],
};
const withLayouts = (...definitions: readonly PageLayoutDefinition[]) => ({
  layout: { definitions } as object,
});

/**
 * The two flags are opposites, as they are when useGlobalStylesOutputWithConfig sets them.
 */
const withoutGaps = { hasBlockGapSupport: false, hasFallbackGapSupport: true };
const withGaps = { hasBlockGapSupport: true, hasFallbackGapSupport: false };

/**
 * Spelled out here, not imported, so that a change of the rules shows. It also serves as the mark
 * at which a sheet is split: nodes are written before it, gaps and preset classes after it.
 */
const alignments =
  '.qz-site-blocks > .alignleft { float: left; margin-right: 2em; }' +
  '.qz-site-blocks > .alignright { float: right; margin-left: 2em; }' +
  '.qz-site-blocks > .aligncenter { justify-content: center; margin-left: auto; margin-right: auto; }';

/** What a configuration adds between the rule for the page and those for alignments. */
function rulesFor(styles: object, settings?: GlobalStylesConfig['settings']) {
  // Without gap support and without presets nothing follows the alignments, which is why the
  // second half has to be empty.
  const css = toStyles({ settings, styles }, blocks, withoutGaps);
  const [before, after] = css.split(alignments);
  expect(after).toBe('');
  // Only a plain page rule is taken away. One with sizes or root padding in it doesn't match and
  // stays in the result, which the test for full-width blocks relies on.
  return before.replace('body {margin: 0;}', '');
}

describe('toStyles', () => {
  test('sets up the page', () => {
    const config = { settings: { layout: { contentSize: '650px' } }, styles: {} };
    expect(toStyles(config, {}, withoutGaps)).toBe(
      `body {margin: 0; --qz--style--global--content-size: 650px;}${alignments}`,
    );
    // No gap is set here, so 0.5em takes its place.
    expect(toStyles({ settings: {}, styles: {} }, {}, withGaps)).toBe(
      `body {margin: 0;}${alignments}` +
        ':where(.qz-site-blocks) > * { margin-block-start: 0.5em; margin-block-end: 0; }' +
        ':where(.qz-site-blocks) > :first-child:first-child { margin-block-start: 0; }' +
        ':where(.qz-site-blocks) > :last-child:last-child { margin-block-end: 0; }',
    );
  });

  // Elements come in the order of __EXPERIMENTAL_ELEMENTS, not that of the configuration: heading
  // precedes h1, so that h1 can override it. Blocks keep the order given, and a type without
  // selectors is left out. In the case of references, a missing target, a target that is itself a
  // reference, a whole object and a font size of 0 yield no declaration. The clamp reaches from
  // 1.25rem, where the window is 20rem wide and 1vw is 0.2rem, to 2rem at 100rem, as 0.8 * 0.938
  // is about 0.75.
  test.each<[what: string, styles: object, css: string, settings?: any]>([
    [
      'the page, elements, blocks and elements inside, each in its place',
      {
        blocks: {
          'core/unknown': { color: { text: 'red' } },
          'core/list': { elements: { h2: { color: { text: 'var:preset|color|sea' } } } },
          'core/quote': { color: { text: 'red' }, typography: { fontSize: '2rem' } },
        },
        elements: { h1: { shadow: 'none' }, heading: { typography: { lineHeight: 1.2 } } },
        color: { background: '#fff' },
        spacing: { padding: { top: '1em' } },
      },
      'body{background-color: #fff;padding-top: 1em;}' +
        'h1,h2,h3,h4,h5,h6{line-height: 1.2;}h1{box-shadow: none;}' +
        'ol h2,ul h2{color: var(--qz--preset--color--sea);}' +
        '.quote{color: red;font-size: 2rem;}',
    ],
    [
      'states of elements, for each of their selectors',
      { elements: { h2: { ':hover': { color: { text: 'red' } } } } },
      'h2:hover{color: red;}',
    ],
    [
      'features that have selectors of their own, also in variations',
      {
        blocks: {
          'core/image': {
            border: { width: '1px' },
            typography: { fontSize: '1rem', lineHeight: 2 },
            filter: { duotone: 'var:preset|duotone|dusk' },
            variations: { round: { border: { radius: '9px' }, shadow: 'none' }, other: {} },
          },
        },
      },
      '.image img, .image i{border-width: 1px;}.image b{font-size: 1rem;}' +
        '.is-style-round.image.image img, .is-style-round.image.image i{border-radius: 9px;}' +
        '.is-style-round.image{box-shadow: none;}' +
        '.image img{filter: var(--qz--preset--duotone--dusk);}' +
        '.image{line-height: 2;}',
    ],
    [
      'values from elsewhere in the theme, and none where a reference leads nowhere',
      {
        color: { text: 'var:preset|color|sea' },
        spacing: { margin: { top: '1em' } },
        blocks: {
          'core/quote': {
            color: { text: { ref: 'styles.color.text' }, background: { ref: 'styles.gone' } },
            border: { color: { ref: 'styles.blocks.core/quote.color.text' } },
            spacing: { margin: { ref: 'styles.spacing.margin' } },
            typography: { fontSize: 0 },
          },
        },
      },
      'body{color: var(--qz--preset--color--sea);margin-top: 1em;}' +
        '.quote{color: var(--qz--preset--color--sea);}',
    ],
    [
      'font sizes that grow with the window',
      { typography: { fontSize: '2rem' } },
      'body{font-size: clamp(1.25rem, 1.25rem + ((1vw - 0.2rem) * 0.938), 2rem);}',
      { typography: { fluid: true } },
    ],
  ])('writes %s', (_, styles, css, settings) => {
    expect(rulesFor(styles, settings)).toBe(css);
  });

  test('has full-width blocks reach over the padding of the page', () => {
    // The padding alone would be written onto the body as usual; the setting turns it into custom
    // properties that the other rules read.
    const css = rulesFor(
      { spacing: { padding: { left: 'var:preset|spacing|40' } } },
      { useRootPaddingAwareAlignments: true },
    );
    // The opening braces and the tabs matter here: the constant closes the page's rule itself and
    // starts the next one on a new line.
    expect(css).toMatch(
      /^body \{margin: 0;padding-right: 0; .*--padding-bottom\) \}\n\t\t\t\.has-global-padding \{ /,
    );
    // The end shows that the brace left open by the constant gets closed before the body's own
    // rule begins.
    expect(css).toMatch(
      / padding-left: 0;\}body\{--qz--style--root--padding-left: var\(--qz--preset--spacing--40\);\}$/,
    );
  });

  test('gives every preset its classes', () => {
    const palette = { theme: [{ slug: 'seaFoam2', color: '#abcdef' }] };
    // Spacing sizes have no classes, so the size "0" must not show up in the result. The font size
    // belongs to the list alone and gets its class on each of the two selectors.
    const settings: GlobalStylesConfig['settings'] = {
      color: { palette },
      spacing: { spacingSizes: { theme: [{ slug: '0', size: '0' }] } },
      blocks: { 'core/list': { typography: { fontSizes: { theme: [{ slug: 'big', size: 9 }] } } } },
    };
    // The slug seaFoam2 becomes sea-foam-2 both in the class and in the variable; if the two
    // differed, the class would point to a property that nobody defines. The page's classes carry
    // no selector in front, unlike those of the list.
    expect(toStyles({ settings, styles: {} }, blocks, withoutGaps).split(alignments)[1]).toBe(
      '.has-sea-foam-2-color{color: var(--qz--preset--color--sea-foam-2) !important;}' +
        '.has-sea-foam-2-background-color{background-color: var(--qz--preset--color--sea-foam-2) !important;}' +
        '.has-sea-foam-2-border-color{border-color: var(--qz--preset--color--sea-foam-2) !important;}' +
        'ol.has-big-font-size,ul.has-big-font-size{font-size: var(--qz--preset--font-size--big) !important;}',
    );
  });
});

describe('getLayoutStyles', () => {
  const tree = { settings: withLayouts(flex, flow) };
  const style = { spacing: { blockGap: '1rem' } };

  // Base styles and display modes are written for the body alone; a block adds just its gaps. In
  // the last case the fallback of 2em counts and the block's 1rem doesn't, because the theme has
  // no gap support, and the flow layout gets nothing since the fallback is for flex here. The
  // :where() keeps the weight of those rules at zero, so that other rules can easily override
  // them.
  test.each([
    [
      'a page whose theme knows no gaps',
      { selector: 'body', tree: { settings: withLayouts(flex) }, ...withoutGaps },
      ':where(.is-layout-flex) { gap: 0.5em; }body .is-layout-flex { display:flex; }',
    ],
    [
      'a page with gaps',
      { selector: 'body', tree, style, ...withGaps },
      ':where(body .is-layout-flex) { gap: 1rem; }' +
        ':where(body .is-layout-flow) > * { margin-top: 1rem; margin-bottom: 0; }' +
        'body { --qz--style--block-gap: 1rem; }' +
        'body .is-layout-flex { display:flex; }' +
        'body .is-layout-flow > .alignleft { float: left; margin-right: 2em; }',
    ],
    [
      'a block with a gap',
      { selector: '.group', tree, style, ...withGaps },
      '.group-is-layout-flex { gap: 1rem; }' +
        '.group-is-layout-flow > * { margin-top: 1rem; margin-bottom: 0; }',
    ],
    [
      'a block that has its own gap where the theme knows none',
      { selector: '.group', tree, style, fallbackGapValue: '2em', ...withoutGaps },
      ':where(.group.is-layout-flex) { gap: 2em; }',
    ],
  ])('lays out %s', (_, input, css) => {
    expect(getLayoutStyles(input)).toBe(css);
  });
});

test('defines what presets and own values are called', () => {
  // The origins are listed backwards on purpose of the check: they must come out as default,
  // theme, custom, whatever their order in the object, because the last definition of a property
  // wins.
  const palette = {
    custom: [{ slug: 'own', color: '#333' }],
    theme: [{ slug: 'primary', color: '#abcdef' }],
    default: [{ slug: 'plain', color: '#111' }],
  };
  // A size of 0 is a value and is kept, whereas the preset without a size, the null origin and the
  // null setting are passed over. A slash in a key becomes a dash, and the items of an array are
  // named by their index.
  const settings: object = {
    color: { palette, duotone: { custom: [{ slug: 'Dark_Grey', colors: ['#000', '#999'] }] } },
    typography: { fontSizes: { theme: [{ slug: 'xLarge', size: '3rem' }] } },
    spacing: {
      spacingSizes: { theme: [{ slug: '0', size: 0 }, { slug: 'broken' }], custom: null },
    },
    custom: {
      lineHeight: { body: 1.7 },
      'spacing/small': '1rem',
      accent: 'var:preset|color|own',
      none: null,
    },
    blocks: {
      'core/quote': { custom: { steps: ['a', 'b'] } },
      'core/unknown': { custom: { a: 1 } },
    },
  };
  // The duotone's variable has the name in kebab case, but the address keeps the slug as written,
  // Dark_Grey. The unknown block has no selector, so its property is dropped.
  expect(toCustomProperties({ settings } as GlobalStylesConfig, blocks)).toBe(
    'body{--qz--preset--color--plain: #111;--qz--preset--color--primary: #abcdef;' +
      '--qz--preset--color--own: #333;' +
      "--qz--preset--duotone--dark-grey: url( '#qz-duotone-Dark_Grey' );" +
      '--qz--preset--font-size--x-large: 3rem;--qz--preset--spacing--0: 0;' +
      '--qz--custom--line-height--body: 1.7;--qz--custom--spacing-small: 1rem;' +
      '--qz--custom--accent: var(--qz--preset--color--own);}' +
      '.quote{--qz--custom--steps--0: a;--qz--custom--steps--1: b;}',
  );
  expect(toCustomProperties({}, blocks)).toBe('');
});
