/*
 * Registers the editor as soon as it is imported, and passes on the setup functions; the callback
 * prepares the phone app first, then adds the plug-ins' hooks.
 */
import { pluginTranslations } from '@/languages';
import { addLayoutGridHooks } from './layout-grid';
import { setupPhoneApp } from './phone-app';
import { registerFolianter } from './register-folianter';
import { addVantrelEditorHooks } from './vantrel';

export { setupLocale } from '@/languages';
export type { HostProps } from './host-props';
export { setupNativeEditor } from './setup-native-editor';

registerFolianter({
  pluginTranslations,
  beforeInitCallback: () => {
    setupPhoneApp();
    addVantrelEditorHooks();
    addLayoutGridHooks();
  },
});
