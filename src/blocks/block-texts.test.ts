/*
 * Checks that titles, descriptions, keywords and example texts of blocks can be translated. The
 * first test looks the texts up as keys of a catalogue. The other two fill the locale with the
 * word `translated` and list what still reads otherwise, so they have to set the locale before
 * they collect any text: some texts are translated only at the moment they are read.
 */
import { afterEach, expect, test } from 'vitest';
import { getTranslation, pluginTranslations } from '@/languages';
import { resetLocaleData, setLocaleData } from '@/platform';
import { coreBlocks } from './core-blocks';
import { pluginBlocks } from './register-plugin-blocks';

/** Any locale's catalogue lists every text that can be translated. */
const catalogue = getTranslation('en-gb')!;
const definitions = Object.values(coreBlocks).map((definition) => definition!);

// Locale data outlives a test, so what one sets must not reach the next.
afterEach(() => resetLocaleData());

test('names and describes the types in texts that can be translated', () => {
  const texts = definitions.flatMap(({ metadata }) => [
    `block title\u0004${metadata.title}`,
    `block description\u0004${metadata.description}`,
    ...(metadata.keywords ?? []).map((keyword) => `block keyword\u0004${keyword}`),
    ...(metadata.styles ?? []).map(({ label }) => `block style label\u0004${label}`),
  ]);
  expect(texts.filter((text) => !Object.hasOwn(catalogue, text))).toEqual([
    // This text is English in every locale.
    'block description\u0004Add an image or video with a text overlay.',
  ]);
});

test("names and describes plug-ins' types in texts that can be translated", () => {
  for (const { domain, getTranslation } of pluginTranslations) {
    const keys = Object.keys(getTranslation('en-gb')!);
    setLocaleData(Object.fromEntries(keys.map((key) => [key, ['translated']])), domain);
  }
  // A text put together from two translated parts reads `translated translated`, which the pattern
  // below accepts too.
  const texts = pluginBlocks.flatMap(({ metadata }) => [
    metadata.title,
    metadata.description,
    ...(metadata.keywords ?? []),
  ]);
  // These are the same in any language.
  expect(texts.filter((text) => text && !/^translated( translated)?$/.test(text))).toEqual([
    'e-mail',
    'email',
    'Reelcaster',
  ]);
});

const shown = /^(buttonText|caption|citation|content|fileName|label|text|value)$/;

/** The texts that an example shows, those of its inner blocks too. */
function textsOf(example: unknown): readonly string[] {
  if (!example || typeof example !== 'object') return [];
  return Object.entries(example).flatMap(([name, value]) => {
    // A style may have keys such as `text` that hold colours, which would count as shown texts.
    if (name === 'style') return [];
    // Items of an array have their index as name, so inner blocks are walked like objects, while a
    // bare string in an array yields nothing.
    return typeof value === 'string' && shown.test(name) ? [value] : textsOf(value);
  });
}

test('shows the examples in the present language, names aside', () => {
  setLocaleData(Object.fromEntries(Object.keys(catalogue).map((key) => [key, ['translated']])));
  const texts = definitions.flatMap(({ metadata, settings }) =>
    textsOf(settings.example ?? metadata.example),
  );
  // The list below names just the untranslated texts, so it wouldn't reveal that the walk had
  // missed translated ones.
  expect(texts.length).toBeGreaterThan(40);
  expect(texts.filter((text) => !text.includes('translated')).sort()).toEqual([
    '3.0',
    '3.1',
    '3.2',
    '<strong>Night Ferry</strong>',
    'Ambrose',
    'Delphine',
    'Ilona Halász',
    'Lottie',
  ]);
});
