/*
 * Plain action objects: one carries settings exactly as given, the other two only a type.
 */
import type { BlockEditorSettings } from '../settings/settings';

export const __experimentalUpdateSettings = (settings: BlockEditorSettings) => ({
  type: 'UPDATE_SETTINGS',
  settings,
});

export const hideBlockInterface = () => ({ type: 'HIDE_BLOCK_INTERFACE' });
export const showBlockInterface = () => ({ type: 'SHOW_BLOCK_INTERFACE' });
