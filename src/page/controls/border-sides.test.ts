/*
 * Checks the helpers that turn one common border into borders for each side and back. The fixtures
 * differ in width alone, which shows what an edit leaves untouched.
 */
import { expect, test } from 'vitest';
import { getBorderOfSide, getLinkedBorder, setBorderOfSide, setLinkedBorder } from './border-sides';

const thin = { color: 'red', width: '1px' };
const thick = { color: 'red', width: '3px' };
const all = (border: object) => ({ top: border, right: border, bottom: border, left: border });
const mixed = { ...all(thin), left: thick };

test('one side gets a border of its own, and the others keep the common one', () => {
  expect(setBorderOfSide(thin, 'left', thick)).toEqual(mixed);
  expect(setBorderOfSide(undefined, 'left', thick)).toEqual({ left: thick });
  // A border whose parts are all undefined counts as empty, and once its last side is empty the
  // whole value goes.
  expect(setBorderOfSide({ left: thick }, 'left', { color: undefined })).toBeUndefined();
  expect(getBorderOfSide(thin, 'top')).toEqual(thin);
  expect(getBorderOfSide({ left: thick }, 'top')).toBeUndefined();
});

test('sides that differ become the same only in what was changed', () => {
  const common = getLinkedBorder(mixed)!;
  // The widths 1px and 3px share just their unit.
  expect(common).toEqual({ color: 'red', style: undefined, width: 'px' });
  expect(setLinkedBorder(mixed, { ...common, color: 'blue' })).toEqual({
    ...all({ color: 'blue', width: '1px' }),
    left: { color: 'blue', width: '3px' },
  });
  // Sides that are stored apart but equal fold back into one border.
  expect(setLinkedBorder(all(thin), { ...thin, color: 'blue' })).toEqual({
    color: 'blue',
    width: '1px',
  });
  expect(setLinkedBorder(thin, { color: undefined })).toBeUndefined();
});
