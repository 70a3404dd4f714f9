import type { SettingsScreens } from '@/panels';

/** Plug-ins look up the names of the settings sheet's screens; the editor writes them as they are. */
export const blockSettingsScreens = {
  settings: 'Settings',
  color: 'Color',
  focalPoint: 'FocalPoint',
  linkPicker: 'linkPicker',
  imageLinkDestinations: 'imageLinkDestinations',
} as const satisfies Record<string, keyof SettingsScreens>;
