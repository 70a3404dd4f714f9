/*
 * Checks the lookup of style references in both directions against one small set of settings, in
 * which the slug x occurs with three colors and two custom values point at each other. The first
 * group follows references to their values; the last test turns colors back into references.
 */
import { describe, expect, test } from 'vitest';
import { getPresetVariableFromValue, getValueFromVariable } from './references';

const settings = {
  blocks: { 'core/paragraph': { color: { palette: { custom: [{ slug: 'x', color: '#123' }] } } } },
  color: {
    palette: {
      theme: [
        { slug: 'x', color: '#222' },
        { slug: 'y', color: '#333' },
      ],
      custom: [{ slug: 'x', color: '#111' }],
    },
  },
  custom: {
    accent: 'var:preset|color|y',
    ring: 'var:custom|around',
    around: 'var(--qz--custom--ring)',
  },
};
const styles = {
  color: { text: 'var:preset|color|y', background: { ref: 'styles.color.text' } },
};

describe('getValueFromVariable', () => {
  // Looking up ring reaches around, then ring in its CSS form, then around again; that repeat ends
  // the walk, and the text first asked for comes back.
  test.each<[variable: any, value: unknown, blockName?: string]>([
    ['var:preset|color|x', '#111'],
    ['var(--qz--preset--color--x)', '#111'],
    ['var:preset|color|x', '#123', 'core/paragraph'],
    ['var:custom|accent', '#333'],
    [{ ref: 'styles.color.text' }, '#333'],
    [{ ref: 'styles.color.background' }, { ref: 'styles.color.text' }],
    ['var:preset|color|unknown', 'var:preset|color|unknown'],
    ['calc(var(--qz--preset--color--x) * 2)', 'calc(var(--qz--preset--color--x) * 2)'],
    ['var:custom|ring', 'var:custom|ring'],
  ])('%j is %j', (variable, value, blockName) => {
    expect(
      getValueFromVariable({ settings, styles: styles as object }, blockName, variable),
    ).toEqual(value);
  });
});

test('refers to a preset only when the reference gives the value back', () => {
  const encode = (color: string) => getPresetVariableFromValue(settings, '', 'color.text', color);
  expect(encode('#333')).toBe('var:preset|color|y');
  // The theme's x holds #222, but a lookup of x meets the custom #111 first, so the color stays
  // plain.
  expect(encode('#222')).toBe('#222');
});
