import { createRegistrySelector } from '@/platform';
import { interfaceStore } from './interface';
import { fromPreferences, SCOPE } from './screen-preferences';

/** One empty list for all, so that a view sees no change where there is still nothing. */
const none: readonly string[] = [];

export const getEditorMode = fromPreferences(
  (get): 'visual' | 'text' => get('editorMode') ?? 'visual',
);
export const getHiddenBlockTypes = fromPreferences(
  (get): readonly string[] => get('hiddenBlockTypes') ?? none,
);

export const getActiveGeneralSidebarName = createRegistrySelector(
  (select) => (_state: unknown) => select(interfaceStore).getActiveComplementaryArea(SCOPE),
);

const editorSidebars = ['edit-post/document', 'edit-post/block'];

/** Whether a side area is open; on a phone, the block settings sheet. */
export const isEditorSidebarOpened = (state: unknown): boolean =>
  editorSidebars.includes(getActiveGeneralSidebarName(state) ?? '');
