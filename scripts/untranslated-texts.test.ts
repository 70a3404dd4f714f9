import { expect, test } from 'vitest';
import { findTexts } from './untranslated-texts.mjs';

test('finds texts with their context and domain, as they are written and as they are bundled', () => {
  const program = `
    const context = 'Verb';
    __('Undo');
    (0, _platform._x)("Post", context, 'plugin');
    function draw() {
      const text = \`Go back\`;
      return platform.__(text) + _n('%d block', '%d blocks', count) + __(unknown) + other('No') + value.hasOwnProperty('No');
    }
  `;
  expect([...findTexts(program)]).toEqual([
    ['Undo', 'default'],
    ['Verb\u0004Post', 'plugin'],
    ['Go back', 'default'],
    ['%d block', 'default'],
  ]);
});
