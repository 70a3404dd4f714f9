/*
 * Tests how colours become channel tables and how a preset's filter is written out as markup. The
 * second test compares the whole string, so attribute order and the spaces inside the matrix count
 * too.
 */
import { expect, test } from 'vitest';
import { renderToString } from '@/platform';
import { getValuesFromColors, PresetDuotoneFilter } from './duotone';

test('reads colours as values of their channels', () => {
  // Colours turn into columns: the first entry of each list belongs to '#ff0000'. Channels are
  // divided by 255, but the opacity 0.5 stays as it is.
  expect(getValuesFromColors(['#ff0000', 'rgba(0,0,255,0.5)', 'white'])).toEqual({
    r: [1, 0, 1],
    g: [0, 0, 1],
    b: [0, 1, 1],
    a: [1, 0.5, 1],
  });
});

test('draws the filter of a preset', () => {
  // Hex 80 is 128, and 128 / 255 gives the 0.50196… in the red table. The slug enters the id with
  // its capitals and underscore unchanged.
  const preset = { slug: 'Dark_Grey', colors: ['#000000', '#80ffff'] };
  expect(renderToString(<PresetDuotoneFilter preset={preset} />)).toBe(
    '<svg xmlns:xlink="http://www.w3.org/1999/xlink" viewBox="0 0 0 0" width="0" height="0" ' +
      'focusable="false" role="none" style="visibility:hidden;position:absolute;left:-9999px;overflow:hidden">' +
      '<defs><filter id="qz-duotone-Dark_Grey"><feColorMatrix color-interpolation-filters="sRGB" type="matrix" ' +
      'values=" .299 .587 .114 0 0 .299 .587 .114 0 0 .299 .587 .114 0 0 .299 .587 .114 0 0 "></feColorMatrix>' +
      '<feComponentTransfer color-interpolation-filters="sRGB">' +
      '<feFuncR type="table" tableValues="0 0.5019607843137255"></feFuncR>' +
      '<feFuncG type="table" tableValues="0 1"></feFuncG><feFuncB type="table" tableValues="0 1"></feFuncB>' +
      '<feFuncA type="table" tableValues="1 1"></feFuncA></feComponentTransfer>' +
      '<feComposite in2="SourceGraphic" operator="in"></feComposite></filter></defs></svg>',
  );
});
