import { expect, test } from 'vitest';
import { getSpacingOptions, showSpacing } from './spacing-options';

const createPresets = (count: number) =>
  Array.from({ length: count }, (_, index) => ({
    name: `Step ${index + 1}`,
    slug: `${index + 1}0`,
    size: `${index + 1}rem`,
  }));
const few = getSpacingOptions(createPresets(7));
const many = getSpacingOptions(createPresets(8));
const reference = 'var:preset|spacing|20';

test('a few spaces begin with none, and many with no choice', () => {
  expect(few.map(({ value }) => value).slice(0, 2)).toEqual(['0', 'var:preset|spacing|10']);
  expect(few).toHaveLength(8);
  expect(many.map(({ value }) => value).slice(0, 2)).toEqual([undefined, '0']);
  expect(many).toHaveLength(10);
});

test.each([
  ['a preset', few, reference, false, { length: '2rem', position: 2, name: 'Step 2' }],
  ['the size of a preset', many, '2rem', false, { length: '2rem', position: 3, name: 'Step 2' }],
  ['none', many, '0', false, { length: '0', position: 1, name: '0' }],
  ['nothing', many, undefined, false, { position: 0 }],
  [
    'another length',
    few,
    '9px',
    false,
    { length: '9px', position: Number.NaN, name: 'Custom (9px)' },
  ],
  ['a lost preset', few, 'var:preset|spacing|lost', false, { position: Number.NaN }],
  ['sides that differ', few, reference, true, { position: Number.NaN, name: 'Mixed' }],
])('shows %s', (_, options, value, isMixed, shown) =>
  expect(showSpacing(options, value, isMixed)).toEqual(shown),
);

test('a preset without any size is one like the others', () => {
  const options = getSpacingOptions([
    { name: 'None', slug: 'none', size: '0' },
    ...createPresets(1),
  ]);
  expect(showSpacing(options, 'var:preset|spacing|none', false)).toEqual({
    length: '0',
    position: 1,
    name: 'None',
  });
  expect(showSpacing(options, undefined, false)).toEqual({ position: 0 });
});
