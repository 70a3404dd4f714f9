import { expect, test } from 'vitest';
import { createI18n } from '@/platform';
import { borrowedTexts } from './borrowed';
import { domains, getTranslation, pluginTranslations } from './domains';
import type { LocaleCode } from './locale-codes';

const files = domains.flatMap(({ domain, keys, translations }) =>
  Object.entries(translations).map(([locale, read]) => ({
    file: `${domain}/${locale}`,
    locale,
    keys,
    texts: read(),
  })),
);

/** The one text whose form goes by a number. */
const counted = '%s block selected.';

/** The letters of languages that aren't written in Latin ones. */
const ownLetters: Readonly<Partial<Record<LocaleCode, RegExp>>> = {
  ar: /\p{Script=Arabic}/u,
  bg: /\p{Script=Cyrillic}/u,
  bo: /\p{Script=Tibetan}/u,
  el: /\p{Script=Greek}/u,
  fa: /\p{Script=Arabic}/u,
  he: /\p{Script=Hebrew}/u,
  ja: /[\p{Script=Han}\p{Script=Hiragana}\p{Script=Katakana}]/u,
  ka: /\p{Script=Georgian}/u,
  ko: /\p{Script=Hangul}/u,
  ru: /\p{Script=Cyrillic}/u,
  sr: /\p{Script=Cyrillic}/u,
  th: /\p{Script=Thai}/u,
  uk: /\p{Script=Cyrillic}/u,
  ur: /\p{Script=Arabic}/u,
  'zh-cn': /\p{Script=Han}/u,
  'zh-tw': /\p{Script=Han}/u,
};

const placeholder = /%(?:(\d+)\$)?[sd]/g;

/** The numbers of the values that a text shows. */
function valuesOf(text: string): string {
  let next = 1;
  const values = [...text.matchAll(placeholder)].map(([, place]) => Number(place ?? next++));
  return values.sort().join();
}

const tagsOf = (text: string): string => (text.match(/<\/?[a-z]+/g) ?? []).sort().join();

/**
 * Whether a translation is in the language of its locale. Names and codes stay as they are,
 * capitals aside.
 */
function isWrittenIn(locale: string, form: string, source: string): boolean {
  const letters = ownLetters[locale as LocaleCode];
  const hasWords = /\p{L}/u.test(source.replace(placeholder, ''));
  const isName = form === 'rtl' || form.toLowerCase() === source.toLowerCase();
  return !letters || !hasWords || isName || letters.test(form);
}

function faultOf(locale: string, key: string, form: string, index: number): string | undefined {
  const source = key.split('\u0004').at(-1)!;
  // Only the first form of a text without a number is ever shown.
  if (!form) return index && key !== counted ? undefined : 'empty';
  // Arabic has words for none, one and two.
  const isInWords = locale === 'ar' && key === counted && index < 3 && !valuesOf(form);
  if (valuesOf(form) !== valuesOf(source) && !isInWords) return 'other placeholders';
  if (tagsOf(form) !== tagsOf(source)) return 'other tags';
  // The author of a picture is a link already.
  if (/<a [^>]*>[^<]*%/.test(form)) return 'other text in the link';
  return isWrittenIn(locale, form, source) ? undefined : 'other letters';
}

test.each(files)('$file translates what the code asks for', ({ keys, locale, texts }) => {
  const known = new Set(keys);
  const faults = Object.entries(texts).flatMap(([key, forms]) =>
    [forms].flat().flatMap((form, index) => {
      const fault = known.has(key) ? faultOf(locale, key, form, index) : 'unknown text';
      return fault ? [`${fault}: ${key}: ${form}`] : [];
    }),
  );
  expect(faults).toEqual([]);
});

test('what is borrowed from other texts is translated', () => {
  const lookups = [{ domain: 'default', getTranslation }, ...pluginTranslations];
  const lost = borrowedTexts.filter(({ domain, text }) => {
    const lookup = lookups.find((lookup) => lookup.domain === domain);
    return !lookup?.getTranslation('fr')?.[text].length;
  });
  expect(lost).toEqual([]);
});

test.each(files.filter(({ texts }) => counted in texts))(
  '$file shows each of its plural forms for some number',
  ({ locale, texts }) => {
    const { _n, setLocaleData } = createI18n();
    setLocaleData(getTranslation(locale)!, 'default', locale);
    const shown = Array.from({ length: 201 }, (_, count) => _n(counted, '', count));
    expect(shown).toEqual(expect.arrayContaining([texts[counted]].flat()));
  },
);
