/*
 * Reads the parts of the state that describe how the user is working with the editor: selection,
 * typing, mode, insertion point, visibility and recent changes. Plain values are returned as they
 * are stored. Where an answer has to be assembled into a new object or set, it is memoised, so
 * that callers comparing by reference don't see a change where there is none.
 */
import { createSelector, deprecated } from '@/platform';
import { createNamesSelector, type Names } from '../lists';
import type { BlockEditorSettings } from '../settings/settings';
import type {
  BlockListSettings,
  EditorMode,
  InitialPosition,
  InsertionPoint,
  State,
} from '../state';
import { getBlockSelectionEnd } from './selection';
import { getBlockCount, getBlockIndex, getBlockRootClientId } from './tree';

export const isMultiSelecting = (state: State): boolean => state.isMultiSelecting;
export const isSelectionEnabled = (state: State): boolean => state.isSelectionEnabled;
export const getSelectedBlocksInitialCaretPosition = (state: State): InitialPosition =>
  state.initialPosition;
export const isTyping = (state: State): boolean => state.isTyping;

/**
 * Announces the deprecation and answers false whatever the state.
 */
export function isCaretWithinFormattedText(_state: State): boolean {
  deprecated('qz.data.select( "core/block-editor" ).isCaretWithinFormattedText', {
    since: '6.1',
    version: '6.3',
  });
  return false;
}

/**
 * Returns the same object for the same place until the block order changes; a new literal on each
 * call would look like a new insertion point.
 */
const insertionPointAt = createSelector(
  (_: State, rootClientId: string | undefined, index: number): InsertionPoint => ({
    rootClientId,
    index,
  }),
  ({ blocks }) => [blocks.order],
);

/**
 * Where a new block goes: to the place that is shown, else behind the end of the selection, else to
 * the end of the post.
 */
export function getBlockInsertionPoint(state: State): InsertionPoint {
  // A point that was set explicitly wins over the selection and is handed out as the stored
  // object.
  if (state.insertionPoint) return state.insertionPoint;
  const end = getBlockSelectionEnd(state);
  // Behind a selected block at index 2 means index 3, in that block's own container. With nothing
  // selected, the count serves as the index after the last block: 3 top-level blocks give 3. A
  // missing root becomes undefined, so both branches describe the top level alike.
  return end
    ? insertionPointAt(
        state,
        getBlockRootClientId(state, end) || undefined,
        getBlockIndex(state, end) + 1,
      )
    : insertionPointAt(state, undefined, getBlockCount(state));
}
export const isBlockInsertionPointVisible = ({ insertionPoint }: State): boolean =>
  insertionPoint !== null;

export const getSettings = ({ settings }: State): BlockEditorSettings => settings;
export const getTemplate = ({ settings }: State): BlockEditorSettings['template'] =>
  settings.template;
export const isValidTemplate = ({ template }: State): boolean => template.isValid;
/**
 * Callers may pass null for the top level: the assertion affects types only, and the lookup gives
 * undefined unless such a key exists.
 */
export const getBlockListSettings = (
  { blockListSettings }: State,
  clientId?: string | null,
): BlockListSettings | undefined => blockListSettings[clientId!];

/**
 * Blocks without recorded settings are left out of the result instead of appearing as undefined.
 */
export const __experimentalGetBlockListSettingsForBlocks = createNamesSelector(
  ({ blockListSettings }, clientIds): Readonly<Record<string, BlockListSettings>> =>
    Object.fromEntries(
      clientIds.flatMap((clientId) =>
        blockListSettings[clientId] ? [[clientId, blockListSettings[clientId]]] : [],
      ),
    ),
  ({ blockListSettings }) => [blockListSettings],
) as (state: State, clientIds?: Names) => Readonly<Record<string, BlockListSettings>>;

export const isLastBlockChangePersistent = ({ blocks }: State): boolean =>
  blocks.isPersistentChange;
export const getPersistentChangeCount = ({ blocks }: State): number => blocks.persistentChanges;
export const getEditCount = ({ blocks }: State): number => blocks.edits;
export const __unstableIsLastBlockChangeIgnored = ({ blocks }: State): boolean =>
  blocks.isIgnoredChange;
export const __experimentalGetLastBlockAttributeChanges = (
  state: State,
): State['lastBlockAttributesChange'] => state.lastBlockAttributesChange;
export const didAutomaticChange = ({ automaticChangeStatus }: State): boolean =>
  automaticChangeStatus !== undefined;
/**
 * The source has to match exactly: leaving it out matches an insertion recorded without a source,
 * not one from any source.
 */
export const wasBlockJustInserted = (
  { lastBlockInserted }: State,
  clientId: string,
  source?: string,
): boolean =>
  lastBlockInserted.source === source && Boolean(lastBlockInserted.clientIds?.includes(clientId));

export const __unstableGetEditorMode = ({ editorMode }: State): EditorMode => editorMode;
export const isNavigationMode = ({ editorMode }: State): boolean => editorMode === 'navigation';
export const hasBlockMovingClientId = (state: State): string | null => state.hasBlockMovingClientId;
export const isBlockHighlighted = ({ highlightedBlock }: State, clientId: string): boolean =>
  highlightedBlock === clientId;
export const __unstableGetTemporarilyEditingAsBlocks = (state: State): string | null =>
  state.temporarilyEditingAsBlocks;

/**
 * Shared by each result without visible blocks, so that one empty answer equals the next by
 * reference.
 */
const noIds: ReadonlySet<string> = new Set();

export const __unstableGetVisibleBlocks = createSelector(
  ({ blockVisibility }: State): ReadonlySet<string> => {
    // The record also holds blocks reported as not visible, so the keys alone don't suffice.
    const visible = Object.keys(blockVisibility).filter((clientId) => blockVisibility[clientId]);
    return visible.length ? new Set(visible) : noIds;
  },
  ({ blockVisibility }) => [blockVisibility],
);
/**
 * A block whose visibility hasn't been recorded counts as visible here, although
 * __unstableGetVisibleBlocks doesn't list it.
 */
export const isBlockVisible = ({ blockVisibility }: State, clientId: string): boolean =>
  blockVisibility[clientId] ?? true;
