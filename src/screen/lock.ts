import { __dangerousOptInToUnstableAPIsOnlyForCoreModules } from '@/platform';

/** The editor package's way to what the editor's packages keep from plug-ins. */
export const { lock, unlock } = __dangerousOptInToUnstableAPIsOnlyForCoreModules(
  'I accept that relying on private hooks may cause my add-on or skin to fail after any later host upgrade now.',
  '@corvana/editor',
);
