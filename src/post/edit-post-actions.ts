import { blockEditorStore } from '@/document';
import { __, speak } from '@/platform';
import type { EditPostContext } from './edit-post';
import { interfaceStore } from './interface';
import { preferencesStore } from './preferences';
import { changePreference, SCOPE } from './screen-preferences';

type Procedure = (context: EditPostContext) => void;

/** Opens a side area; on a phone "edit-post/block" opens the block settings sheet. */
export const openGeneralSidebar =
  (name?: string): Procedure =>
  ({ registry }) =>
    registry.dispatch(interfaceStore).enableComplementaryArea(SCOPE, name);

export const closeGeneralSidebar =
  (): Procedure =>
  ({ registry }) =>
    registry.dispatch(interfaceStore).disableComplementaryArea(SCOPE);

export const switchEditorMode =
  (mode: 'visual' | 'text'): Procedure =>
  ({ registry }) => {
    registry.dispatch(preferencesStore).set(SCOPE, 'editorMode', mode);
    if (mode !== 'visual') registry.dispatch(blockEditorStore).clearSelectedBlock();
    const message = mode === 'visual' ? __('Visual editor selected') : __('Code editor selected');
    speak(message, 'assertive');
  };

const toList = (names: string | readonly string[]): readonly string[] =>
  typeof names === 'string' ? [names] : names;

export const showBlockTypes = (names: string | readonly string[]): Procedure =>
  changePreference('hiddenBlockTypes', [], (hidden) =>
    hidden.filter((name) => !toList(names).includes(name)),
  );

export const hideBlockTypes = (names: string | readonly string[]): Procedure =>
  changePreference('hiddenBlockTypes', [], (hidden) => [...new Set([...hidden, ...toList(names)])]);
