import { Dimensions, I18nManager, LogBox } from 'react-native';
import { registerCoreBlocks } from '@/blocks';
import { blockViews } from '@/blocks/edit';
import { offerBlockAlignment } from '@/canvas';
import { blocksStore, getBlockType, unregisterBlockType } from '@/content';
import { blockEditorStore } from '@/document';
import { coreStore, reusableBlocksStore } from '@/entities';
import { editorDidAutosave } from '@/host-bridge';
import { uploadsStore } from '@/media';
import { noticesStore } from '@/notices';
import { installBlockPanels } from '@/panels';
import { addAction, addFilter, connectScreenReader, plugins, register, use } from '@/platform';
import { announce, storage } from '@/platform/device';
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
 * For plug-ins, which may ask for a store by its name. A phone loads a module when it is first used,
 * so a store that nobody has used yet would be missing.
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

/** Connects the stores, which know nothing of phones, with the phone. */
function connectDevice(): void {
  connectScreenReader(announce);
  connectHost({ editorDidAutosave });
  watchViewport({
    read: () => Dimensions.get('window').width,
    subscribe: (listener) => Dimensions.addEventListener('change', listener),
  });
}

let editor: ReturnType<typeof initializeEditor> | undefined;

/** Sets the editor up once per process; a later post gets the same element. */
export function setupNativeEditor() {
  if (editor) return editor;
  LogBox.ignoreLogs([
    'Require cycle:',
    'lineHeight',
    'Overriding previous layout animation',
    // The gesture package says so of the sub-screens in sheets.
    'using an old API with gesture components',
    // A row hands its functions over to the sub-screen that it opens.
    'Non-serializable values were found in the navigation state',
  ]);
  I18nManager.forceRTL(false);
  // Styles say "start" and "end" for what changes sides with the language; left stays left.
  I18nManager.swapLeftAndRightInRTL?.(false);
  registerStores();
  use(plugins.persistence, { storageKey: 'QZ_DATA_USER_1', storage });
  setupNativeFetch();
  connectDevice();
  // They are installed in the order in which stored posts have their classes.
  installBlockSupports();
  offerBlockAlignment();
  installBlockPanels();
  registerCoreFormats();
  addAction('native.pre-render', 'core/mobile-editor', registerBlocks);
  addFilter('native.block_editor_props', 'core/mobile-editor', toEditorProps);
  editor = initializeEditor('folianter', 'post', 1);
  return editor;
}

const reusableBlock = 'core/block';
let hasCoreBlocks = false;

/** Registers the core blocks once per process, and the reusable block as the host wants it. */
function registerBlocks({ capabilities }: HostProps) {
  const isWanted = capabilities?.reusableBlock === true;
  const isMissing = isWanted && !getBlockType(reusableBlock);
  // Skips the types that are registered already.
  if (!hasCoreBlocks || isMissing) registerCoreBlocks(blockViews);
  hasCoreBlocks = true;
  if (!isWanted && getBlockType(reusableBlock)) unregisterBlockType(reusableBlock);
}
