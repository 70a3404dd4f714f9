/*
 * Maps action types to functions that return the changed slices of the state as a partial state.
 * They read the present state but don't alter it, and an empty result means that nothing changes.
 * An insertion or replacement combines two helpers: one for the caret position, one for the usage
 * counts and the last inserted blocks.
 */
import { type Action, isShallowEqualObjects } from '@/platform';
import type { State } from '../state';
import { emptyList } from '../tree/empty-list';
import { countInsertions } from './insert-usage';

type SliceChange = (action: Action, state: State) => Partial<State>;

/**
 * Gives no changes for an empty list or while an unasked change is running, so such blocks don't
 * affect the usage counts.
 */
const insertion: SliceChange = ({ blocks, time, meta }, { preferences, unaskedDepth }) =>
  blocks.length && !unaskedDepth
    ? {
        preferences: {
          ...preferences,
          insertUsage: countInsertions(preferences.insertUsage, blocks, time),
        },
        lastBlockInserted: {
          clientIds: blocks.map(({ clientId }: { clientId: string }) => clientId),
          source: meta?.source,
        },
      }
    : {};

/**
 * The default applies to a missing position only, and resets the one in the state to null.
 */
const caret: SliceChange = ({ initialPosition = null }) => ({ initialPosition });

/** What each action does to the slices that aren't the document or the selection. */
export const sliceChanges: Readonly<Record<string, SliceChange>> = {
  INSERT_BLOCKS: (action, state) => ({ ...caret(action, state), ...insertion(action, state) }),
  // The position is touched only when the action carries one; otherwise the replacement keeps what
  // is set.
  REPLACE_BLOCKS: (action, state) => ({
    ...(action.initialPosition !== undefined && caret(action, state)),
    ...insertion(action, state),
  }),
  REPLACE_INNER_BLOCKS: caret,
  SELECT_BLOCK: caret,
  MULTI_SELECT: caret,
  RESET_SELECTION: caret,

  // Anything but 'html' turns into 'html', including a block that has no mode yet.
  TOGGLE_BLOCK_MODE: ({ clientId }, { blocksMode }) => ({
    blocksMode: { ...blocksMode, [clientId]: blocksMode[clientId] === 'html' ? 'visual' : 'html' },
  }),
  START_MULTI_SELECT: () => ({ isMultiSelecting: true }),
  STOP_MULTI_SELECT: () => ({ isMultiSelecting: false }),
  TOGGLE_SELECTION: ({ isSelectionEnabled }) => ({ isSelectionEnabled }),
  START_TYPING: () => ({ isTyping: true }),
  STOP_TYPING: () => ({ isTyping: false }),
  START_DRAGGING_BLOCKS: ({ clientIds }) => ({ draggedBlocks: clientIds }),
  STOP_DRAGGING_BLOCKS: () => ({ draggedBlocks: emptyList }),
  SHOW_INSERTION_POINT: ({ rootClientId, index, __unstableWithInserter, operation }) => ({
    insertionPoint: { rootClientId, index, __unstableWithInserter, operation },
  }),
  HIDE_INSERTION_POINT: () => ({ insertionPoint: null }),
  SET_TEMPLATE_VALIDITY: ({ isValid }) => ({ template: { isValid } }),
  SET_EDITOR_MODE: ({ mode }) => ({ editorMode: mode }),
  SET_BLOCK_MOVING_MODE: ({ hasBlockMovingClientId }) => ({ hasBlockMovingClientId }),
  SET_TEMPORARILY_EDITING_AS_BLOCKS: ({ temporarilyEditingAsBlocks }) => ({
    temporarilyEditingAsBlocks,
  }),
  HIDE_BLOCK_INTERFACE: () => ({ isBlockInterfaceHidden: true }),
  SHOW_BLOCK_INTERFACE: () => ({ isBlockInterfaceHidden: false }),
  // Starts and stops must come in pairs. With two spans open, the first stop takes the depth from
  // 2 to 1, and insertions stay uncounted until the second.
  START_UNASKED_CHANGE: (_, { unaskedDepth }) => ({ unaskedDepth: unaskedDepth + 1 }),
  STOP_UNASKED_CHANGE: (_, { unaskedDepth }) => ({ unaskedDepth: unaskedDepth - 1 }),

  // Keys that aren't in the change keep their present values.
  UPDATE_SETTINGS: ({ settings: changed }, { settings }) => ({
    settings: { ...settings, ...changed },
  }),
  SET_BLOCK_VISIBILITY: ({ updates }, { blockVisibility }) => ({
    blockVisibility: { ...blockVisibility, ...updates },
  }),
  TOGGLE_BLOCK_HIGHLIGHT({ clientId, isHighlighted }, { highlightedBlock }) {
    if (isHighlighted) return { highlightedBlock: clientId };
    // A block that isn't the highlighted one can't take the highlight away.
    return highlightedBlock === clientId ? { highlightedBlock: null } : {};
  },

  UPDATE_BLOCK_LIST_SETTINGS({ clientId, settings }, { blockListSettings }) {
    // Splits off the entry of this block, so that the others are ready as the result if it is to
    // be removed.
    const { [clientId]: present, ...others } = blockListSettings;
    if (!settings) return present ? { blockListSettings: others } : {};
    // Returning nothing for equal settings spares a new settings object.
    if (present && isShallowEqualObjects(present, settings)) return {};
    return { blockListSettings: { ...blockListSettings, [clientId]: settings } };
  },
};
