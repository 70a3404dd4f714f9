import { deburr, memoize } from 'es-toolkit';
import { nameInMarkup } from '@/content';

const isKebab = /^[a-z]+(-[a-z]+)*$/;
const word = /\p{Lu}+(?!\p{Ll})|\p{Lu}?[\p{Ll}\p{Lt}\p{Lm}\p{Lo}\p{M}]+|\p{N}+/gu;
const wordOrOrdinal = new RegExp(`\\d+(?:st|nd|rd|th)(?!\\p{Ll})|${word.source}`, 'gu');

const joinWords = (text: string, words: RegExp) =>
  (text.match(words) ?? []).join('-').toLowerCase();

/**
 * The words of a name in lower case, joined by hyphens. A run of digits is a word of its own, an
 * ordinal stays whole, accents and apostrophes go: "accent1" gives "accent-1", "2ndCafé" "2nd-cafe".
 */
export function kebabCase(name: string): string {
  if (isKebab.test(name)) return name;
  return joinWords(deburr(String(name)).replace(/['’]/g, ''), wordOrOrdinal);
}

/**
 * What a preset is called in the names that the site's style sheets have, and, the latest first,
 * what it was called in those that stored posts may have instead.
 */
const namesOf = memoize((slug: string): readonly [today: string, ...former: string[]] => [
  kebabCase(slug),
  slug,
  joinWords(slug, word),
]);

function presetName(slug: string | undefined, before: string, after: string): string | undefined {
  if (!slug) return undefined;
  if (isKebab.test(slug)) return before + slug + after;
  const [today, ...former] = namesOf(String(slug)).map((name) => before + name + after);
  return nameInMarkup(today, ...former);
}

/**
 * The class for a preset colour. `context` is its last word: "color", "background-color" or
 * "border-color".
 */
export const getColorClassName = (
  context: string | undefined,
  slug: string | undefined,
): string | undefined => (context ? presetName(slug, 'has-', `-${context}`) : undefined);

export const getGradientClass = (slug: string | undefined): string | undefined =>
  presetName(slug, 'has-', '-gradient-background');

export const getFontSizeClass = (slug: string | undefined): string | undefined =>
  presetName(slug, 'has-', '-font-size');

export const getFontFamilyClass = (slug: string | undefined): string | undefined =>
  presetName(slug, 'has-', '-font-family');

/** The custom property that holds a preset's value; the kind is "color", "font-size" and so on. */
export const getPresetVariable = (kind: string, slug: string): string =>
  presetName(slug, `var(--qz--preset--${kind}--`, ')')!;

const elementClassNames: Readonly<Record<string, string>> = {
  button: 'qz-element-button',
  caption: 'qz-element-caption',
};

/** The class by which a theme's styles for an element find it inside a block. */
export const getElementClassName = (element: string): string =>
  Object.hasOwn(elementClassNames, element) ? elementClassNames[element] : '';
