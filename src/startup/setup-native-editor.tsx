import type { ReactElement } from 'react';
import { I18nManager, LogBox } from 'react-native';
import { addFilter, plugins, use } from '@/platform';
import { storage } from '@/platform/device';
import { FirstScreen } from './first-screen';
import { type BlockEditorProps, toEditorProps } from './host-props';
import { setupNativeFetch } from './request-policy';

let editor: ReactElement<Partial<BlockEditorProps>> | undefined;

/** Sets the editor up once per process; a later post gets the same element. */
export function setupNativeEditor() {
  if (editor) return editor;
  LogBox.ignoreLogs(['Require cycle:', 'lineHeight', 'Overriding previous layout animation']);
  I18nManager.forceRTL(false);
  use(plugins.persistence, { storageKey: 'QZ_DATA_USER_1', storage });
  setupNativeFetch();
  addFilter('native.block_editor_props', 'core/mobile-editor', toEditorProps);
  editor = <FirstScreen postType="post" />;
  return editor;
}
