import { blocksStore } from '@/content';
import { store as noticesStore } from '@/controls/notices';
import { store as coreStore, reusableBlocksStore } from '@/entities';
import { store as blockEditorStore } from '@/packages/block-editor/state';
import {
  editorStore,
  editPostStore,
  interfaceStore,
  preferencesStore,
  viewportStore,
} from '@/packages/editor/state';
import { register } from '@/platform';

/**
 * Some stores are reached by name alone, by plug-ins for instance. A phone loads a module when
 * something of it is used for the first time, and a store that nobody has used isn't there.
 */
export function registerStores(): void {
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
  ])
    register(store);
}
