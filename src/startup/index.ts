import { pluginTranslations } from '@/languages';
import { registerFolianter } from './register-folianter';

export type { BlockEditorProps, Capabilities, HostProps } from './host-props';

registerFolianter({ pluginTranslations });
