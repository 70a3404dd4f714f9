import { blocksStore } from '@/content';
import { store as blockEditorStore } from '@/document';
import { store as coreStore, reusableBlocksStore } from '@/entities';
import { uploadsStore } from '@/media';
import { store as noticesStore } from '@/notices';
import { register } from '@/platform';
import {
  editorStore,
  editPostStore,
  interfaceStore,
  preferencesStore,
  viewportStore,
} from '@/post';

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
    uploadsStore,
  ])
    register(store);
}
