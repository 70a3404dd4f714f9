/*
 * Checks setupLocale through what the platform's text functions return afterwards. Made-up
 * catalogues, whose texts are their own locale codes, show which one was installed; the real ones
 * serve for contexts and direction. The platform keeps its locale data between calls, so the order
 * of set-ups matters.
 */
import { expect, test } from 'vitest';
import { __, _x, isRTL } from '@/platform';
import { createLookup } from './catalogue';
import { getTranslation } from './domains';
import { setupLocale } from './setup-locale';

const texts = (code: string) => () => ({ Language: code, Own: code });
const lookup = createLookup(['Language', 'Own', 'Untranslated'], {
  es: texts('es'),
  'es-ar': texts('es-ar'),
  pt: texts('pt'),
  'pt-br': texts('pt-br'),
  sr: texts('sr'),
  'zh-tw': texts('zh-tw'),
});
const plugin = { domain: 'plugin', getTranslation: lookup };

// For 'sr-Latn-RS' the default domain tries 'sr-latn-rs' and 'sr-latn' and finds nothing; the
// plug-in goes on from 'sr-latn' and reaches 'sr'. 'es-419' finds nothing, since only a last part
// made of letters is cut off.
test.each([
  ['pt-BR', 'pt-br', 'pt-br'],
  ['pt_BR', 'pt', 'pt'],
  ['es_AR', 'es', 'es'],
  ['es-419', 'Language', 'Language'],
  ['zh_TW', 'Language', 'Language'],
  ['sr-Latn-RS', 'Language', 'sr'],
  ['constructor', 'Language', 'Language'],
  ['', 'Language', 'Language'],
  [undefined, 'Language', 'Language'],
])('finds the catalogues of %s', (locale, expected, expectedOfPlugin) => {
  // Spanish goes in first, so that texts left over from an earlier start would show.
  setupLocale('es', undefined, lookup, [plugin]);
  setupLocale(locale, undefined, lookup, [plugin]);
  expect([__('Language'), __('Language', 'plugin')]).toEqual([expected, expectedOfPlugin]);
});

test("lays the host's translations over every domain, found or not", () => {
  const extra = { Own: ['host'], More: ['host'] };
  setupLocale('es', extra, lookup, [plugin]);
  expect([__('Language'), __('Own'), __('More', 'plugin')]).toEqual(['es', 'host', 'host']);
  setupLocale('en-US', extra, lookup, [plugin]);
  expect([__('Language'), __('Own'), __('More', 'plugin')]).toEqual(['Language', 'host', 'host']);
  // Laying the host's texts over a catalogue must not change the catalogue itself.
  expect(lookup('es')).toEqual({ Language: ['es'], Own: ['es'], Untranslated: [] });
});

test('a text for a context is translated as without it, unless it means something else', () => {
  setupLocale('ko', undefined, getTranslation);
  expect(_x('None', 'Media item link option')).toBe('없음');
  expect(_x('Black', 'font weight')).toBe('Black');
});

test('knows the languages that write right to left', () => {
  const isRightToLeft = (locale: string) => {
    setupLocale(locale, undefined, getTranslation);
    return isRTL();
  };
  // 'ko' and 'en' come after 'ur', so a direction that stayed behind would fail here.
  expect(['ar', 'fa-IR', 'he', 'ur', 'ko', 'en'].filter(isRightToLeft)).toEqual([
    'ar',
    'fa-IR',
    'he',
    'ur',
  ]);
});
