/*
 * Runs `getLayoutSettings` over a table of containers and compares what each would show. A row
 * holds the three arguments as a tuple, which `show` passes on and boils down to a short list.
 */
import { expect, test } from 'vitest';
import { getLayoutSettings } from './layout-settings';

const theme = { supportsLayout: true, hasWidths: true };
/**
 * Lists the content width switch, the pressed type, the controls and the toolbar, in that order,
 * or gives undefined when there are no settings at all.
 */
const show = (...given: Parameters<typeof getLayoutSettings>) => {
  const settings = getLayoutSettings(...given);
  if (!settings) return undefined;
  const { usesContentWidth, switchedType, controls, hasToolbar } = settings;
  return [usesContentWidth, switchedType, controls, hasToolbar];
};

// An untyped `{ contentSize: '9px' }` counts as "default", yet its width turns the switch on and
// picks the "constrained" controls. A row needs no `supportsLayout`, as only "default" and
// "constrained" depend on it.
test.each<[name: string, given: Parameters<typeof getLayoutSettings>, expected: unknown]>([
  ['a container without a layout', [undefined, {}, theme], [false, undefined, undefined, true]],
  [
    'a constrained one',
    [{ type: 'constrained' }, {}, theme],
    [true, undefined, 'constrained', true],
  ],
  [
    'an older one with widths',
    [{ contentSize: '9px' }, {}, theme],
    [true, undefined, 'constrained', true],
  ],
  [
    'an older one that inherits',
    [{ inherit: true }, {}, theme],
    [true, undefined, 'constrained', false],
  ],
  ['a row', [{ type: 'flex' }, {}, theme], [undefined, undefined, 'flex', true]],
  [
    'one whose type has a layout',
    [undefined, { default: { type: 'flex' }, allowInheriting: false }, theme],
    [undefined, undefined, 'flex', true],
  ],
  [
    'one that can be another',
    [{ type: 'grid' }, { allowSwitching: true }, theme],
    [undefined, 'grid', 'grid', true],
  ],
  ['one that nobody may change', [{ type: 'flex' }, { allowEditing: false }, theme], undefined],
  ['a theme without layouts', [undefined, {}, { hasWidths: false }], undefined],
  [
    'a row in such a theme',
    [{ type: 'flex' }, {}, { hasWidths: false }],
    [undefined, undefined, 'flex', true],
  ],
])('%s shows its settings', (_, given, expected) => {
  expect(show(...given)).toEqual(expected);
});
