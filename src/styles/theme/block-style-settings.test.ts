/*
 * Checks which styles a block type's `supports` amount to, and how the settings for the style
 * panels are cut down to them.
 */
import { expect, test } from 'vitest';
import {
  BLOCK_STYLE_SETTING_PATHS,
  buildBlockStyleSettings,
  getSupportedStyles,
  narrowBlockStyleSettings,
} from './block-style-settings';

test('takes from the settings what the block type does not support', () => {
  // With every value true, whatever comes out false or empty was switched off by the narrowing.
  const all = buildBlockStyleSettings(BLOCK_STYLE_SETTING_PATHS.map(() => true));
  const supports = { color: { gradients: false }, spacing: { padding: ['top', 'bottom'] } };
  const styles = getSupportedStyles({ supports } as any);
  expect(styles).toEqual(['color', 'backgroundColor', 'padding']);
  const narrowed = narrowBlockStyleSettings(all, styles, supports);
  expect(narrowed).toMatchObject({
    color: { text: true, background: true, link: false, gradients: [], customGradient: false },
    typography: { fontSizes: {}, customFontSize: false, lineHeight: false },
    spacing: { padding: { sides: ['top', 'bottom'] }, margin: false },
    border: { color: false, radius: false },
  });
  // No path reads `color.caption`, so it was never set and stays undefined instead of turning
  // false.
  expect(narrowed.color.caption).toBe(undefined);
  expect(all.spacing.margin).toBe(true);
});

// An `h2` gets colours through `headingColor`, a `caption` through `captionColor`; without that,
// only the typography styles remain. `shadow` is added for the block itself, not for an element
// inside.
test.each<[supports: object, element: string | undefined, styles: readonly string[]]>([
  [{ __experimentalLayout: true }, undefined, ['contentSize', 'wideSize']],
  [{ filter: { duotone: true }, shadow: true }, undefined, ['filter', 'shadow']],
  [
    { color: { heading: true }, typography: { lineHeight: true }, shadow: true },
    'h2',
    ['color', 'background', 'backgroundColor', 'lineHeight'],
  ],
  [{ color: { heading: true }, typography: { lineHeight: true } }, 'caption', ['lineHeight']],
])('a type with %j supports for %j: %j', (supports, element, styles) => {
  expect(getSupportedStyles({ supports } as any, element)).toEqual(styles);
});
