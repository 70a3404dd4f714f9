import { borrowedTexts } from './borrowed';
import { createLookup, type TranslationsByLocale } from './catalogue';
import { keys } from './default/keys';
import { translations } from './default/translations';
import { keys as layoutGridKeys } from './layout-grid/keys';
import { translations as layoutGridTranslations } from './layout-grid/translations';
import { keys as vantrelKeys } from './vantrel/keys';
import { translations as vantrelTranslations } from './vantrel/translations';
import { keys as videoKeys } from './vantrel-reelcaster-pkg/keys';
import { translations as videoTranslations } from './vantrel-reelcaster-pkg/translations';

interface TextDomain {
  readonly domain: string;
  /** The source texts of the domain. One with a context stands under context, U+0004, text. */
  readonly keys: readonly string[];
  readonly translations: TranslationsByLocale;
}

/** The text domains: the editor's own, then the plug-ins' in the order in which they are set up. */
export const domains: readonly TextDomain[] = [
  { domain: 'default', keys, translations },
  { domain: 'vantrel', keys: vantrelKeys, translations: vantrelTranslations },
  { domain: 'layout-grid', keys: layoutGridKeys, translations: layoutGridTranslations },
  { domain: 'vantrel-reelcaster-pkg', keys: videoKeys, translations: videoTranslations },
];

const getBorrowed = (domain: string) =>
  borrowedTexts
    .filter((text) => text.domain === domain)
    .map(({ text, key, from }) => ({
      text,
      key,
      translations: domains.find(({ domain }) => domain === from)!.translations,
    }));

const [own, ...plugins] = domains.map(({ domain, keys, translations }) => ({
  domain,
  getTranslation: createLookup(keys, translations, getBorrowed(domain)),
}));

/** Finds a catalogue of the editor's own texts. */
export const { getTranslation } = own!;

export const pluginTranslations = plugins;
