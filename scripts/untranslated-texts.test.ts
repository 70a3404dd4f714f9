import { readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import german from '../host/site/german.json';
import { findTexts, findUntranslated } from './untranslated-texts.mjs';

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

test('the played application has them all in German', async () => {
  const files = readdirSync('src', { recursive: true, encoding: 'utf8' }).filter(
    (file) => /\.tsx?$/.test(file) && !/\bpage\/|\.(?:test|fixture)\./.test(file),
  );
  const texts = files.flatMap((file) => [
    ...findTexts(readFileSync(`src/${file}`, 'utf8'), { lang: file.endsWith('x') ? 'tsx' : 'ts' }),
  ]);
  const untranslated = await findUntranslated(texts);
  expect(Object.keys(untranslated).filter((text) => !(text in german))).toEqual([]);
});
