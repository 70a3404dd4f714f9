import { createLookup, type TranslationsByLocale } from './catalogue';
import { keys } from './default/keys';
import { translations } from './default/translations';

interface TextDomain {
  readonly domain: string;
  /** Its source texts; with a context under context, U+0004, text. */
  readonly keys: readonly string[];
  readonly translations: TranslationsByLocale;
}

/** The editor's own domain, then the plug-ins', in the order in which they are set up. */
export const domains: readonly TextDomain[] = [
  { domain: 'default', keys, translations },
  { domain: 'vantrel', keys: [], translations: {} },
  { domain: 'layout-grid', keys: [], translations: {} },
  { domain: 'vantrel-reelcaster-pkg', keys: [], translations: {} },
];

const [own, ...plugins] = domains.map(({ domain, keys, translations }) => ({
  domain,
  getTranslation: createLookup(keys, translations),
}));

/** Finds a catalogue of the editor's own texts. */
export const { getTranslation } = own!;

export const pluginTranslations = plugins;
