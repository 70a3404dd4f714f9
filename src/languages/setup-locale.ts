import { resetLocaleData, setLocaleData, type TranslationCatalogue } from '@/platform';
import type { GetTranslation } from './catalogue';

/** A plug-in's text domain. */
export interface PluginTranslation {
  readonly domain?: string;
  readonly getTranslation: GetTranslation;
}

/**
 * Installs the locale's catalogues, the host's translations laid over each. A code without a
 * catalogue loses its last part once per domain, and the next domain goes on from there.
 */
export function setupLocale(
  locale: string | undefined,
  extraTranslations: TranslationCatalogue | undefined,
  getTranslation: GetTranslation,
  pluginTranslations: readonly PluginTranslation[] = [],
): void {
  let code = locale;
  for (const { domain = 'default', getTranslation: find } of [
    { getTranslation },
    ...pluginTranslations,
  ]) {
    code = code?.toLowerCase();
    let catalogue = find(code);
    if (code && !catalogue) {
      code = code.replace(/[-_][a-z]+$/, '');
      catalogue = find(code);
    }
    if (catalogue || extraTranslations)
      setLocaleData({ ...catalogue, ...extraTranslations }, domain, code);
    // The language of an earlier start must not stay.
    else resetLocaleData(domain);
  }
}
