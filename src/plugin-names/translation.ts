// What plug-ins take from the translations' package.

import { defaultI18n } from '@/platform';

export * from '@/platform/translation';
/** In `@/platform` it is that of the stores. */
export const { subscribe } = defaultI18n;
