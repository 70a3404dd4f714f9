/*
 * Checks the width limits, padding and margin that `getWrapperStyles` works out from a window size
 * and block options. The table's rows go straight into the function, with nothing rendered. The
 * style list is flattened before comparing, so a `maxWidth` from the alignment is seen in place of
 * the base's 580.
 */
import { StyleSheet } from 'react-native';
import { expect, test } from 'vitest';
import './canvas.fixture';
import { getWrapperStyles, type WrapperOptions } from './wrapper-styles';

type Case = readonly [
  window: readonly [width: number, height: number],
  options: WrapperOptions,
  look: { readonly maxWidth?: number | string; readonly paddingHorizontal?: number },
  margin?: number,
];

const inFullGroup = { parentBlockName: 'core/group', parentBlockAlignment: 'full' };
/**
 * With a margin of 16 the doubling shows: a paragraph in a full-width group gets 2 * 16 = 32 in a
 * window 400 wide, but keeps 16 at 600.
 */
const nested = { hasParents: true, marginHorizontal: 16 };

const cases: readonly Case[] = [
  [[400, 800], {}, { maxWidth: 580 }],
  [[400, 800], { contentResizeMode: 'stretch' }, {}],
  [[600, 900], { align: 'wide' }, { maxWidth: 600 }],
  [[700, 900], { align: 'wide' }, { maxWidth: 1054 }],
  [[900, 1200], { align: 'wide' }, { maxWidth: 770 }],
  [[1100, 1200], { align: 'wide' }, { maxWidth: 1054 }],
  [[640, 360], { align: 'wide' }, { maxWidth: 662 }],
  [[400, 800], { align: 'full', marginHorizontal: 16 }, { maxWidth: '100%' }, 0],
  [[400, 800], { ...nested, align: 'full' }, { maxWidth: '100%' }, 16],
  [[400, 800], { ...nested, ...inFullGroup, blockName: 'core/paragraph' }, { maxWidth: 580 }, 32],
  [[600, 800], { ...nested, ...inFullGroup, blockName: 'core/paragraph' }, { maxWidth: 580 }, 16],
  [[400, 800], { ...nested, ...inFullGroup, blockName: 'core/group' }, { maxWidth: 580 }, 16],
  [
    [400, 800],
    { ...nested, parentBlockName: 'core/quote', blockName: 'core/group' },
    { maxWidth: 580, paddingHorizontal: 16 },
    16,
  ],
];

test.for(cases)('in a window of %j, a row of %j', ([[width, height], options, look, margin]) => {
  const { styles, marginHorizontal } = getWrapperStyles(options, { width, height });
  const { maxWidth, paddingHorizontal } = StyleSheet.flatten(styles);
  // `toEqual` takes a key holding undefined as absent, so an empty look demands that neither value
  // is set.
  expect([{ maxWidth, paddingHorizontal }, marginHorizontal]).toEqual([look, margin]);
});
