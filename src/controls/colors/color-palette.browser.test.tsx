import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { ColorPalette, type ColorPaletteProps } from './color-palette';
import { colorsUtils } from './solid-or-gradient';

const [solid, gradient] = colorsUtils.segments;
const colors = [
  { slug: 'ink', name: 'Ink', color: '#000' },
  { slug: 'night', name: 'Night', color: '#000' },
  { slug: 'new', color: '#fff' },
];
const dawn = 'linear-gradient(#fcc,#c00)';
const defaultSettings = {
  colors,
  gradients: [{ slug: 'dawn', name: 'Dawn', gradient: dawn }],
  allColors: colors,
};

const row = ['Ink', 'Unlabeled color. #fff'];
const cases: readonly (readonly [Partial<ColorPaletteProps>, readonly string[], string?])[] = [
  [{ activeColor: '#000' }, [...row, 'Custom'], 'Ink'],
  [{ activeColor: '#123456' }, [...row, 'Custom'], 'Custom'],
  [{ activeColor: '#123456', enableCustomColor: false }, row],
  [{ activeColor: dawn, isGradientColor: true }, [...row, 'Custom']],
  [{ activeColor: '#000', currentSegment: gradient }, ['Dawn']],
  [
    { activeColor: dawn, isGradientColor: true, currentSegment: gradient },
    ['Dawn', 'Custom'],
    'Custom',
  ],
  [
    {
      activeColor: dawn,
      isGradientColor: true,
      currentSegment: gradient,
      enableCustomColor: false,
    },
    ['Dawn'],
    'Dawn',
  ],
];

test.for(cases)('%j offers %j and marks %s', async ([props, names, marked]) => {
  const { container } = await render(
    <ColorPalette
      currentSegment={solid}
      defaultSettings={defaultSettings}
      setColor={() => {}}
      {...props}
    />,
  );
  const swatches = [...container.querySelectorAll('[role=button]')];
  expect(swatches.map((swatch) => swatch.ariaLabel)).toEqual(names);
  const pressed = swatches.filter(({ ariaPressed }) => ariaPressed === 'true');
  expect(pressed.map((swatch) => swatch.ariaLabel)).toEqual(marked ? [marked] : []);
});
