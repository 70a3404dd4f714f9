/*
 * Holds what actions do to the state outside the document: the session values, and the selection.
 * Both parts look up a function by action type, and both tables are typed so that each function
 * receives its own kind of action. Session changes come back as a partial state with only the
 * touched fields, for the caller to lay over the present one. The selection comes back whole, and
 * as the same object when nothing in it differs. It needs the ids of the blocks that are gone, so
 * the document must be changed first.
 */
import { type Block, blocksStore } from '@/content';
import { isShallowEqualObjects, select } from '@/platform';
import type { ActionOf, ActionType, DocumentAction } from '../actions/action';
import { emptyList } from '../lists';
import type { SelectionPoint, State } from '../state';

type InsertUsage = State['preferences']['insertUsage'];

/** The inserter item that a block came from, or could have come from. */
function itemIdOf({ name, attributes }: Block): string {
  // The ref is part of the id, so each reusable block is counted apart from the others.
  if (name === 'core/block') return `core/block/${attributes.ref}`;
  const variation = select(blocksStore).getActiveBlockVariation(name, attributes);
  // A block with an active variation counts under that variation alone, not under the plain block
  // name as well.
  return variation ? `${name}/${variation.name}` : name;
}

function countInsertions(usage: InsertUsage, blocks: readonly Block[], time: number): InsertUsage {
  const next = { ...usage };
  // Entries are replaced in the copy, not altered, so the former usage stays intact. An id seen
  // for the first time starts from 0 and gets a count of 1.
  for (const id of blocks.map(itemIdOf)) next[id] = { time, count: (next[id]?.count ?? 0) + 1 };
  return next;
}

function insertion(
  { blocks, time, meta }: ActionOf<'INSERT_BLOCKS' | 'REPLACE_BLOCKS'>,
  { preferences, unaskedDepth }: State,
): Partial<State> {
  // Blocks put in during an unasked change count neither as usage nor as the last inserted ones;
  // the same goes for an empty list.
  if (!blocks.length || unaskedDepth) return {};
  const insertUsage = countInsertions(preferences.insertUsage, blocks, time);
  return {
    preferences: { ...preferences, insertUsage },
    lastBlockInserted: { clientIds: blocks.map(({ clientId }) => clientId), source: meta?.source },
  };
}

/**
 * A missing position becomes null, so that one left by an earlier action doesn't stay in force.
 */
const caret = ({ initialPosition = null }: Partial<Pick<State, 'initialPosition'>>) => ({
  initialPosition,
});

type SessionChanges = {
  readonly [Type in ActionType]?: (action: ActionOf<Type>, state: State) => Partial<State>;
};

const sessionChanges: SessionChanges = {
  INSERT_BLOCKS: (action, state) => ({ ...caret(action), ...insertion(action, state) }),
  // Unlike an insertion, a replacement without a position leaves the present one alone. An
  // explicit null does reset it.
  REPLACE_BLOCKS: (action, state) => ({
    ...(action.initialPosition !== undefined && caret(action)),
    ...insertion(action, state),
  }),
  REPLACE_INNER_BLOCKS: caret,
  SELECT_BLOCK: caret,
  MULTI_SELECT: caret,
  RESET_SELECTION: caret,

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
  // A depth rather than a flag lets these spans nest: after two starts and one stop it is 1, and
  // changes still count as unasked. Each start needs its stop, since nothing here keeps the depth
  // from falling below zero.
  START_UNASKED_CHANGE: (_, { unaskedDepth }) => ({ unaskedDepth: unaskedDepth + 1 }),
  STOP_UNASKED_CHANGE: (_, { unaskedDepth }) => ({ unaskedDepth: unaskedDepth - 1 }),
  START_CONTINUING_STEP: (_, { continuingDepth }) => ({ continuingDepth: continuingDepth + 1 }),
  STOP_CONTINUING_STEP: (_, { continuingDepth }) => ({ continuingDepth: continuingDepth - 1 }),

  // The merge is one level deep: a nested object in the changed settings replaces the present one
  // whole.
  UPDATE_SETTINGS: ({ settings: changed }, { settings }) => ({
    settings: { ...settings, ...changed },
  }),
  SET_BLOCK_VISIBILITY: ({ updates }, { blockVisibility }) => ({
    blockVisibility: { ...blockVisibility, ...updates },
  }),
  // A block without an entry counts as visual, so the first toggle gives 'html' and the second
  // 'visual'.
  TOGGLE_BLOCK_MODE: ({ clientId }, { blocksMode }) => ({
    blocksMode: { ...blocksMode, [clientId]: blocksMode[clientId] === 'html' ? 'visual' : 'html' },
  }),
  TOGGLE_BLOCK_HIGHLIGHT({ clientId, isHighlighted }, { highlightedBlock }) {
    if (isHighlighted) return { highlightedBlock: clientId };
    // Turning the highlight off works only for the block that has it, so a late call for one block
    // doesn't clear the highlight of another.
    return highlightedBlock === clientId ? { highlightedBlock: null } : {};
  },

  UPDATE_BLOCK_LIST_SETTINGS({ clientId, settings }, { blockListSettings }) {
    const { [clientId]: present, ...others } = blockListSettings;
    // Absent settings remove the entry of the block; if it has none, nothing changes.
    if (!settings) return present ? { blockListSettings: others } : {};
    // Equal settings in a new object are no change, so the present objects keep their identity.
    if (present && isShallowEqualObjects(present, settings)) return {};
    return { blockListSettings: { ...blockListSettings, [clientId]: settings } };
  },
};

/** What an action changes besides the document and the selection. */
export const getSessionChanges = (action: DocumentAction, state: State): Partial<State> =>
  sessionChanges[action.type]?.(action as never, state) ?? {};

type Selection = State['selection'];

const nothing: SelectionPoint = {};

/** One end of the selection, without the fields that the caller left out. */
const point = (clientId?: string, attributeKey?: string, offset?: number): SelectionPoint => ({
  clientId,
  ...(attributeKey !== undefined && { attributeKey }),
  ...(offset !== undefined && { offset }),
});

/**
 * Called without arguments, it gives the empty selection.
 */
const between = (start?: SelectionPoint | null, end?: SelectionPoint | null): Selection => ({
  selectionStart: start ?? nothing,
  selectionEnd: end ?? nothing,
});
const whole = (clientId: string): Selection => between({ clientId }, { clientId });

/**
 * Selects the first of several new blocks, when that is asked for: a caret belongs at their start.
 */
const first = (
  selection: Selection,
  { updateSelection, blocks }: ActionOf<'INSERT_BLOCKS' | 'REPLACE_INNER_BLOCKS'>,
): Selection => (updateSelection && blocks.length ? whole(blocks[0].clientId) : selection);

type SelectionChanges = {
  readonly [Type in ActionType]?: (selection: Selection, action: ActionOf<Type>) => Selection;
};

const selectionChanges: SelectionChanges = {
  INSERT_BLOCKS: first,
  REPLACE_INNER_BLOCKS: first,

  REPLACE_BLOCKS(selection, { clientIds, blocks, indexToSelect }) {
    // Without an index, -1 finds no element and the last new block is taken, as it is for an index
    // past the end.
    const toSelect = blocks[indexToSelect ?? -1] ?? blocks.at(-1);
    // Moves one end of the selection to the chosen new block if its own block is being replaced.
    // If no blocks come in, that end becomes empty.
    const follow = (end: SelectionPoint) => {
      if (!clientIds.includes(end.clientId!)) return end;
      if (!toSelect) return nothing;
      // A caret that was set in the block beforehand stays where it is.
      return toSelect.clientId === end.clientId ? end : { clientId: toSelect.clientId };
    };
    return between(follow(selection.selectionStart), follow(selection.selectionEnd));
  },

  SELECT_BLOCK(selection, { clientId }) {
    const { selectionStart, selectionEnd } = selection;
    const isSelected = selectionStart.clientId === clientId && selectionEnd.clientId === clientId;
    // Keeping the selection preserves a caret inside the text, which selecting the whole block
    // would lose.
    return isSelected ? selection : whole(clientId);
  },

  // Either takes two ready points, which may lie in different blocks, or builds both in one block
  // and one attribute from two offsets.
  SELECTION_CHANGE: (_, { clientId, attributeKey, startOffset, endOffset, start, end }) =>
    start || end
      ? between(start, end)
      : between(
          point(clientId, attributeKey, startOffset),
          point(clientId, attributeKey, endOffset),
        ),

  MULTI_SELECT: (_, { start, end }) => between({ clientId: start }, { clientId: end }),
  RESET_SELECTION: (_, { selectionStart, selectionEnd }) => between(selectionStart, selectionEnd),
  CLEAR_SELECTED_BLOCK: () => between(),
};

/** Takes blocks that have left the document out of the selection. */
function withoutGone({ selectionStart, selectionEnd }: Selection, gone: ReadonlySet<string>) {
  // The start decides: without it nothing stays selected, while a lost end falls back to the
  // start.
  if (gone.has(selectionStart.clientId!)) return between();
  return between(selectionStart, gone.has(selectionEnd.clientId!) ? selectionStart : selectionEnd);
}

export function reduceSelection(
  selection: Selection,
  action: DocumentAction,
  gone: ReadonlySet<string>,
): Selection {
  // This runs before the check for gone blocks, so that ends already moved to a replacement
  // survive it.
  const changed = selectionChanges[action.type]?.(selection, action as never) ?? selection;
  const next = gone.size > 0 ? withoutGone(changed, gone) : changed;
  // The ends are compared by their fields, since the functions above often build new points with
  // the same content.
  const isSame =
    isShallowEqualObjects(selection.selectionStart, next.selectionStart) &&
    isShallowEqualObjects(selection.selectionEnd, next.selectionEnd);
  return isSame ? selection : next;
}
