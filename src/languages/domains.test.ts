import { expect, test } from 'vitest';
import { domains } from './domains';

/** The numbers of the values that a text shows. */
function shownValues(text: string): readonly number[] {
  let next = 1;
  return [...text.matchAll(/%(?:(\d+)\$)?[sd]/g)].map(([, position]) => Number(position ?? next++));
}

const tagsOf = (text: string): readonly string[] => text.match(/<\/?[a-z]+/g) ?? [];

const files = domains.flatMap(({ domain, keys, translations }) =>
  Object.entries(translations).map(([locale, read]) => ({ domain, locale, keys, texts: read() })),
);

test.each(files)('$domain/$locale translates what the code asks for', ({ keys, texts }) => {
  const known = new Set(keys);
  const faults = Object.entries(texts).flatMap(([key, forms]) => {
    const source = key.split('\u0004').at(-1)!;
    const values = shownValues(source);
    const isSound = (form: string) =>
      shownValues(form).every((value) => values.includes(value)) &&
      tagsOf(source).every((tag) => tagsOf(form).includes(tag));
    if (!known.has(key)) return [`unknown: ${key}`];
    return [forms].flat().every(isSound) ? [] : [`other placeholders or tags: ${key}`];
  });
  expect(faults).toEqual([]);
});
