/*
 * Turns layouts to the other direction and checks which alignments are replaced. A case without an
 * expected layout stands for one that keeps its values, such as "odd", which neither direction
 * knows.
 */
import { expect, test } from 'vitest';
import { turnLayout } from './flex-layout';

test.each([
  ['vertical', { justifyContent: 'space-between' }, { justifyContent: 'left' }],
  ['vertical', { verticalAlignment: 'stretch' }, { verticalAlignment: 'top' }],
  ['horizontal', { justifyContent: 'stretch' }, { justifyContent: 'left' }],
  ['horizontal', { verticalAlignment: 'space-between' }, { verticalAlignment: 'center' }],
  ['horizontal', { justifyContent: 'right', flexWrap: 'nowrap' }, undefined],
  ['vertical', { verticalAlignment: 'bottom', justifyContent: 'odd' }, undefined],
] as const)(
  'a line that becomes %s turns %j',
  (orientation, layout, expected = layout as never) => {
    // toEqual ignores undefined properties, which turnLayout leaves for a missing alignment.
    expect(turnLayout(layout, orientation)).toEqual({ ...(expected as object), orientation });
  },
);
