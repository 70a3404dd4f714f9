import { I18nManager, LogBox } from 'react-native';
import { registerCoreBlocks } from '@/blocks';
import { blockViews } from '@/blocks/edit';
import { getBlockType, unregisterBlockType } from '@/content';
import { addAction, addFilter, plugins, use } from '@/platform';
import { storage } from '@/platform/device';
import { initializeEditor } from '@/screen';
import { installBlockSupports } from '@/styles';
import { registerCoreFormats } from '@/text';
import { connectDevice } from './connect-device';
import { type HostProps, toEditorProps } from './host-props';
import { registerStores } from './register-stores';
import { setupNativeFetch } from './request-policy';

let editor: ReturnType<typeof initializeEditor> | undefined;

/** Sets the editor up once per process; a later post gets the same element. */
export function setupNativeEditor() {
  if (editor) return editor;
  LogBox.ignoreLogs(['Require cycle:', 'lineHeight', 'Overriding previous layout animation']);
  I18nManager.forceRTL(false);
  // Left is left in every language; what isn't says start and end. A browser never swaps them.
  I18nManager.swapLeftAndRightInRTL?.(false);
  registerStores();
  use(plugins.persistence, { storageKey: 'QZ_DATA_USER_1', storage });
  setupNativeFetch();
  connectDevice();
  // The order in which they are installed is the order of classes in stored posts.
  installBlockSupports();
  registerCoreFormats();
  addAction('native.pre-render', 'core/mobile-editor', registerBlocks);
  addFilter('native.block_editor_props', 'core/mobile-editor', toEditorProps);
  editor = initializeEditor('folianter', 'post', 1);
  return editor;
}

let hasCoreBlocks = false;

function registerBlocks({ capabilities }: HostProps) {
  if (!hasCoreBlocks) registerCoreBlocks(blockViews);
  hasCoreBlocks = true;
  if (capabilities?.reusableBlock !== true && getBlockType('core/block'))
    unregisterBlockType('core/block');
}
