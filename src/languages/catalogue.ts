import type { TranslationCatalogue } from '@/platform';
import { type LocaleCode, localeCodes } from './locale-codes';

/**
 * What a locale's file holds: the translation of a source text, or its plural forms where it is
 * counted. Untranslated texts are left out. A text with a context stands under context, U+0004, text.
 */
export type Translations = Readonly<Record<string, string | readonly string[]>>;

/** Functions that make each locale's translations, so that only those in use are ever built. */
export type TranslationsByLocale = Readonly<Partial<Record<LocaleCode, () => Translations>>>;

export type GetTranslation = (code: string | undefined) => TranslationCatalogue | undefined;

/** A text that is translated as the key of these translations is. */
export interface Borrowed {
  readonly text: string;
  readonly key: string;
  readonly translations: TranslationsByLocale;
}

/** Some locales translate a text alone, and not again for a context that says no more. */
const withoutContext = (key: string): string =>
  // Alone, it is a colour.
  key === 'font weight\u0004Black' ? key : key.slice(key.indexOf('\u0004') + 1);

/**
 * Makes a function that finds a text domain's catalogue by its exact code. Each catalogue has all
 * the domain's keys, and the borrowed texts.
 */
export function createLookup(
  keys: readonly string[],
  translations: TranslationsByLocale,
  borrowed: readonly Borrowed[] = [],
): GetTranslation {
  const built = new Map<LocaleCode, TranslationCatalogue>();

  function build(code: LocaleCode): TranslationCatalogue {
    const texts = translations[code]?.() ?? {};
    return Object.fromEntries([
      ...borrowed.map(({ text, key, translations: lender }) => {
        const translation = (lender === translations ? texts : lender[code]?.())?.[key] ?? [];
        // In English, the text itself has the right capitals.
        const isSource = key.endsWith(String(translation));
        return [text, isSource ? [] : [translation].flat()];
      }),
      ...keys.map((key) => [key, [texts[key] ?? texts[withoutContext(key)] ?? []].flat()]),
    ]);
  }

  return (wanted) => {
    const code = localeCodes.find((known) => known === wanted);
    if (!code) return undefined;
    const catalogue = built.get(code) ?? build(code);
    built.set(code, catalogue);
    return catalogue;
  };
}
