export type { GetTranslation } from './catalogue';
export { getTranslation, pluginTranslations } from './domains';
export { type PluginTranslation, setupLocale } from './setup-locale';
