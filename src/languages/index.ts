export { getTranslation, pluginTranslations } from './domains';
export { type PluginTranslation, setupLocale } from './setup-locale';
