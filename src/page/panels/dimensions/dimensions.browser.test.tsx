import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { blockEditorStore } from '@/document';
import { dispatch } from '@/platform';
import type { BlockStyleSettings } from '@/styles';
import { resetDimensions } from './dimensions-panel';
import { useHasDimensionsPanel } from './offered-dimensions';
import { getAllowedSides, keepAllowedSides, toGap, toGapSides } from './sides';
import { SpacingSizesControl } from './spacing-sizes-control';

const sides = { top: '1em', right: '2em', bottom: '1em', left: '2em' };

test('only the sides that may be set are kept', () => {
  expect(getAllowedSides({ sides: ['top'] })).toEqual(['top']);
  expect(getAllowedSides(true)).toBe(undefined);
  expect(keepAllowedSides(sides, ['vertical'])).toEqual({ top: '1em', bottom: '1em' });
  expect(keepAllowedSides(sides)).toEqual(sides);
});

test('a gap is one for both directions, or one for each', () => {
  expect(toGap(sides, false)).toBe('1em');
  expect(toGap(sides, true)).toEqual({ top: '1em', left: '2em' });
  // Who changes one of them keeps the other.
  expect(toGap({ ...toGapSides('3em'), top: '1em' }, true)).toEqual({ top: '1em', left: '3em' });
});

const flex = { type: 'flex', allowSizingOnChildren: true };
test.each([
  [{}, false],
  [{ layout: { contentSize: false } }, false],
  [{ spacing: { margin: { sides: ['top'] } } }, true],
  [{ layout: {}, parentLayout: flex }, true],
  [{ layout: {}, parentLayout: { ...flex, type: undefined, default: { type: 'flex' } } }, true],
  [{ layout: {}, parentLayout: { type: 'flex' } }, false],
])('with %j there is something to choose: %s', (settings, hasPanel) =>
  expect(useHasDimensionsPanel(settings as unknown as BlockStyleSettings)).toBe(hasPanel),
);

test('a reset leaves what other panels set', () => {
  const style = {
    color: { text: 'red' },
    layout: { selfStretch: 'fill' },
    spacing: { padding: '1px' },
  };
  expect(JSON.parse(JSON.stringify(resetDimensions(style)))).toEqual({
    color: { text: 'red' },
    spacing: {},
    dimensions: {},
  });
});

test('many spaces stand in a list, with what is there and none of them', async () => {
  const theme = [10, 20, 30, 40, 50, 60, 70, 80].map((number) => ({
    name: `Step ${number}`,
    slug: String(number),
    size: `${number}px`,
  }));
  dispatch(blockEditorStore).updateSettings({
    __experimentalFeatures: { spacing: { spacingSizes: { theme } } },
  });
  const onChange = vi.fn();
  const values = { top: '10px', right: '20px', bottom: '10px', left: '10px' };
  const screen = await render(
    <SpacingSizesControl label="Padding" onChange={onChange} values={values} />,
  );
  await screen.getByRole('button', { name: 'Link sides' }).click();
  const list = screen.getByRole('combobox', { name: 'All sides padding' });
  await expect.element(list).toHaveDisplayValue('Mixed');
  await list.selectOptions('Step 30');
  await list.selectOptions('Default');
  const all = (value?: string) => ({ top: value, right: value, bottom: value, left: value });
  expect(onChange.mock.calls).toEqual([[all('var:preset|spacing|30')], [all(undefined)]]);
});
