/*
 * Checks which typography choices follow from a theme's settings: whether there is a panel at all,
 * which font sizes it offers, and which name a block's style gets among the appearance options.
 * The last test passes the list from getAppearanceOptions on to findAppearance, so it covers the
 * two together.
 */
import { expect, test } from 'vitest';
import type { BlockStyleSettings } from '@/styles';
import { findAppearance, getAppearanceOptions } from './font-appearance';
import { getOfferedTypography, useHasTypographyPanel } from './offered-typography';

const read = (typography: object) => ({ typography }) as BlockStyleSettings;
const sizes = [{ slug: 'large', size: '32px' }];

test.each([
  [{}, false],
  [{ fontSizes: {}, fontFamilies: {}, customFontSize: false, lineHeight: false }, false],
  [{ customFontSize: true }, true],
  [{ fontFamilies: { theme: [{ slug: 'book', fontFamily: 'serif' }] } }, true],
  [{ textColumns: true }, true],
])('a theme with %j has something to choose: %s', (typography, hasPanel) =>
  expect(useHasTypographyPanel(read(typography))).toBe(hasPanel),
);

test('an empty list of own sizes hides those of the theme', () => {
  const offer = (custom?: readonly []) =>
    getOfferedTypography(read({ fontSizes: { custom, theme: sizes } }));
  // Called without an argument, custom is undefined and the theme's own array comes back, not a
  // copy. An empty list counts as a choice.
  expect(offer().fontSizes).toBe(sizes);
  expect(offer([])).toMatchObject({ fontSizes: [], hasSizes: false });
});

// The counts are styles times weights plus Default: 2 × 9 + 1 = 19, 2 + 1 = 3 and 9 + 1 = 10. A
// weight without a style finds its look only where styles are not offered.
test.each([
  [true, true, 19, { fontStyle: 'italic', fontWeight: '700' }, 'Bold Italic'],
  [true, true, 19, { fontStyle: 'normal', fontWeight: '400' }, 'Regular'],
  [true, true, 19, { fontWeight: '700' }, 'Default'],
  [true, false, 3, { fontStyle: 'italic' }, 'Italic'],
  [false, true, 10, { fontWeight: '200' }, 'Extra Light'],
])('with styles %s and weights %s there are %i looks', (styles, weights, count, style, name) => {
  const options = getAppearanceOptions(styles, weights);
  expect(options).toHaveLength(count);
  expect(findAppearance(options, style).name).toBe(name);
});
