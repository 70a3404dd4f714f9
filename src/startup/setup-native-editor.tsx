import { Dimensions, I18nManager, LogBox } from 'react-native';
import { registerCoreBlocks } from '@/blocks';
import { blockViews } from '@/blocks/edit';
import { blocksStore, getBlockType, unregisterBlockType } from '@/content';
import { store as blockEditorStore } from '@/document';
import { store as coreStore, reusableBlocksStore } from '@/entities';
import { HostBridge, subscribePreferredColorScheme } from '@/host-bridge';
import { uploadsStore } from '@/media';
import { store as noticesStore } from '@/notices';
import { addAction, addFilter, connectScreenReader, plugins, register, use } from '@/platform';
import { announce, setPreferredColorScheme, storage } from '@/platform/device';
import {
  connectHost,
  editorStore,
  editPostStore,
  interfaceStore,
  preferencesStore,
  viewportStore,
  watchViewport,
} from '@/post';
import { initializeEditor } from '@/screen';
import { installBlockSupports } from '@/styles';
import { registerCoreFormats } from '@/text';
import { type HostProps, toEditorProps } from './host-props';
import { setupNativeFetch } from './request-policy';

/**
 * Some stores are reached by name alone, by plug-ins for instance. A phone loads a module when
 * something of it is used for the first time, and a store that nobody has used isn't there.
 */
function registerStores(): void {
  for (const store of [
    blocksStore,
    noticesStore,
    coreStore,
    reusableBlocksStore,
    blockEditorStore,
    editorStore,
    editPostStore,
    interfaceStore,
    preferencesStore,
    viewportStore,
    uploadsStore,
  ])
    register(store);
}

/** Gives the stores, which know no phone, what they need of one. */
function connectDevice(): void {
  connectScreenReader(announce);
  connectHost({ editorDidAutosave: () => HostBridge.editorDidAutosave() });
  watchViewport({
    read: () => Dimensions.get('window').width,
    subscribe: (listener) => Dimensions.addEventListener('change', listener),
  });
  subscribePreferredColorScheme(setPreferredColorScheme);
}

let editor: ReturnType<typeof initializeEditor> | undefined;

/** Sets the editor up once per process; a later post gets the same element. */
export function setupNativeEditor() {
  if (editor) return editor;
  LogBox.ignoreLogs([
    'Require cycle:',
    'lineHeight',
    'Overriding previous layout animation',
    // The gesture package, of the older interface that the sheets' screens use.
    'using an old API with gesture components',
  ]);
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

const reusableBlock = 'core/block';
let hasCoreBlocks = false;

/** The core types are registered once per process, and the reusable block comes and goes. */
function registerBlocks({ capabilities }: HostProps) {
  const isWanted = capabilities?.reusableBlock === true;
  const isMissing = isWanted && !getBlockType(reusableBlock);
  // The types that are there already stay as they are.
  if (!hasCoreBlocks || isMissing) registerCoreBlocks(blockViews);
  hasCoreBlocks = true;
  if (!isWanted && getBlockType(reusableBlock)) unregisterBlockType(reusableBlock);
}
