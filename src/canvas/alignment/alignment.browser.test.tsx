import { Text } from 'react-native';
import { afterEach, expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { registerBlockType, unregisterBlockType } from '@/content';
import { convertUnitToMobile } from '@/styles/phone';
import { alignmentHelpers } from './alignment';
import { ReadableContentView } from './readable-content-view';

afterEach(() => page.viewport(390, 780));

test.each([
  ['wide', 390, 844, 390],
  ['wide', 812, 375, 662],
  ['wide', 700, 340, 662],
  ['wide', 700, 1000, 700],
  ['wide', 800, 1200, 770],
  ['wide', 1200, 800, 1054],
  ['full', 1200, 800, 1200],
  [undefined, 1200, 800, 580],
])(
  'gives %s content in a window of %i × %i a width of %i',
  async (align, width, height, expected) => {
    const screen = await render(
      <ReadableContentView align={align}>
        <Text>Text</Text>
      </ReadableContentView>,
    );
    // The view follows a window that changes while it is shown.
    await page.viewport(width, height);
    await expect
      .poll(() => screen.getByText('Text').element().getBoundingClientRect().width)
      .toBe(expected);
  },
);

test.each([
  ['50%', undefined, 200],
  ['10vw', undefined, 40],
  ['12.5vh', undefined, 100],
  ['2em', undefined, 32],
  ['24px', undefined, 24],
  [50, undefined, 200],
  ['50px', '%', 200],
  ['.5rem', undefined, 8],
  ['-10px', undefined, 10],
  ['auto', undefined, undefined],
  ['calc(50% - 10px)', undefined, undefined],
])('converts %s with the unit %s to %s pixels', (value, unit, expected) => {
  expect(convertUnitToMobile({ width: 400, height: 800 }, undefined, value, unit)).toBe(expected);
});

test('knows which blocks reach the edges', () => {
  const register = (name: string, settings: object) =>
    registerBlockType(name, {
      title: name,
      category: 'text',
      save: () => null,
      ...settings,
    } as any);
  register('test/group', { supports: { align: ['full'] } });
  register('test/inside', { parent: ['test/group'] });
  register('test/plain', { supports: { align: true } });
  const { isContainerRelated, isWider } = alignmentHelpers;
  expect(['test/group', 'test/inside', 'test/plain', 'test/none'].map(isContainerRelated)).toEqual([
    true,
    true,
    false,
    false,
  ]);
  expect([isWider(768, 'medium'), isWider(769, 'medium')]).toEqual([false, true]);
  for (const name of ['group', 'inside', 'plain']) unregisterBlockType(`test/${name}`);
});
