/*
 * Turns the present state and one action into the next state. An action that can't be carried out
 * stops at once; otherwise the document changes first, because the selection and the list settings
 * need the ids that the edit reports as gone. The session values follow, and last the two fields
 * that depend on whether anything changed. Unchanged parts keep their identity throughout, and the
 * steps compare references to tell whether something happened.
 */
import type { Attributes } from '@/content';
import { isShallowEqual } from '@/platform';
import type { ActionOf, DocumentAction } from '../actions/action';
import { type BlocksState, createInitialState, initialSession, type State } from '../state';
import { DocumentEdit } from '../tree/document-edit';
import { documentChanges, isImpossible, valuesFor } from './document-changes';
import { getSessionChanges, reduceSelection } from './session-changes';

type Ids = ReadonlySet<string>;
const none: Ids = new Set();

/** A key for what an attribute update sets: the blocks, and the attributes of each. */
const updateKey = (action: ActionOf<'UPDATE_BLOCK_ATTRIBUTES'>) =>
  JSON.stringify([
    action.clientIds,
    action.uniqueByBlock
      ? action.clientIds.map((clientId) => Object.keys(valuesFor(action, clientId)))
      : Object.keys(action.attributes),
  ]);

/**
 * Notes whether the change is an undo step. Setting the same attributes of the same blocks again,
 * as typing does, continues one.
 */
function withUndoFlags(changed: BlocksState, action: DocumentAction, state: State): BlocksState {
  // The key holds attribute names, not values, so typing "a" and then "b" into one text gives
  // equal keys and the second letter adds no step.
  const lastUpdate = action.type === 'UPDATE_BLOCK_ATTRIBUTES' ? updateKey(action) : undefined;
  // Without the check for undefined, two other actions in a row, both without a key, would count
  // as the same update.
  const isSameAgain = lastUpdate !== undefined && lastUpdate === state.blocks.lastUpdate;
  const isContinuing = state.continuingDepth > 0 || state.isNextChangeNotPersistent;
  const isPersistentChange = !isContinuing && !isSameAgain;
  const isIgnoredChange = action.type === 'RECEIVE_BLOCKS';
  return {
    ...changed,
    isPersistentChange,
    persistentChanges:
      state.blocks.persistentChanges + Number(isPersistentChange && !isIgnoredChange),
    edits: state.blocks.edits + Number(!isIgnoredChange),
    isIgnoredChange,
    // What the editor writes by itself doesn't come between two letters.
    lastUpdate: isContinuing ? state.blocks.lastUpdate : lastUpdate,
  };
}

/**
 * Gives back the very same blocks object when the action does nothing to the document, with the
 * ids of the blocks that left it.
 */
function reduceBlocks(state: State, action: DocumentAction): readonly [BlocksState, gone: Ids] {
  const { blocks } = state;
  if (action.type === 'MARK_LAST_CHANGE_AS_PERSISTENT') {
    // Counts the last change only if it wasn't counted as a step already: 4 becomes 5 after a
    // continuing change and stays 4 otherwise. Clearing the key makes the next update start a new
    // step, even of the same attributes.
    const persistentChanges = blocks.persistentChanges + Number(!blocks.isPersistentChange);
    const marked = { isPersistentChange: true, persistentChanges, lastUpdate: undefined };
    return [{ ...blocks, ...marked }, none];
  }
  const change = documentChanges[action.type];
  if (!change) return [blocks, none];
  const isUnasked = state.unaskedDepth > 0;
  const edit = new DocumentEdit(blocks, isUnasked);
  change(edit, action as never, blocks);
  const { document, gone } = edit.finish();
  if (document === blocks) return [blocks, none];
  const changed = document as BlocksState;
  // A silent change gets no new undo flags or counts: one made within an unasked change, or one
  // that leaves the tree as it was.
  const isSilent = isUnasked || changed.tree === blocks.tree;
  return [isSilent ? changed : withUndoFlags(changed, action, state), gone];
}

/**
 * Holds the values asked for, by block, leaving out blocks whose attributes object stayed the
 * same. For other actions null replaces what an earlier update left.
 */
function changedValues(state: State, blocks: BlocksState, action: DocumentAction) {
  if (action.type !== 'UPDATE_BLOCK_ATTRIBUTES') return null;
  const values: Record<string, Attributes> = {};
  for (const clientId of action.clientIds)
    if (state.blocks.attributes.get(clientId) !== blocks.attributes.get(clientId))
      values[clientId] = valuesFor(action, clientId);
  return values;
}

function withoutGone<Value>(byId: Readonly<Record<string, Value>>, gone: Ids) {
  const ids = Object.keys(byId);
  // Returning the same object keeps its identity when none of the blocks that left had an entry.
  if (!ids.some((clientId) => gone.has(clientId))) return byId;
  return Object.fromEntries(Object.entries(byId).filter(([clientId]) => !gone.has(clientId)));
}

/**
 * Actions that leave an automatic change the last one: they come while the views lay out or follow
 * it.
 */
const afterAutomaticChange = new Set([
  'UPDATE_BLOCK_LIST_SETTINGS',
  'SET_BLOCK_VISIBILITY',
  'START_TYPING',
  'STOP_TYPING',
  'START_UNASKED_CHANGE',
  'START_CONTINUING_STEP',
  'STOP_CONTINUING_STEP',
]);

function reduceAutomaticChange(
  status: State['automaticChangeStatus'],
  { type }: DocumentAction,
  isChanged: boolean,
): State['automaticChangeStatus'] {
  if (type === 'MARK_AUTOMATIC_CHANGE') return 'pending';
  // Only a pending change can become final; without one the status is cleared.
  if (type === 'MARK_AUTOMATIC_CHANGE_FINAL') return status === 'pending' ? 'final' : undefined;
  // The automatic change itself moves the caret.
  if (type === 'SELECTION_CHANGE') return status === 'pending' ? status : undefined;
  // STOP_UNASKED_CHANGE needs no place in the set: the depth is still above zero when it arrives
  // after its start, so the reducer passes isChanged as false.
  return isChanged && !afterAutomaticChange.has(type) ? undefined : status;
}

/**
 * The state with changes on top; the identical one when every value stays, compared one level deep.
 */
function laidOver(state: State, changes: Partial<State>): State {
  // Only the keys in the changes are compared, so a fresh object with equal fields doesn't make a
  // new state by itself.
  const keys = Object.keys(changes) as (keyof State)[];
  return keys.every((key) => isShallowEqual(state[key], changes[key]))
    ? state
    : { ...state, ...changes };
}

function reduceAction(state: State, action: DocumentAction): State {
  if (isImpossible(state.blocks, action)) return state;
  const [blocks, gone] = reduceBlocks(state, action);
  const isDocumentChange = blocks.tree !== state.blocks.tree;
  // True when a reset takes out all the blocks there were, such as 3 gone of 3. The check above
  // zero keeps a reset of an empty document, 0 of 0, from counting.
  const isOtherPost =
    action.type === 'RESET_BLOCKS' && gone.size > 0 && gone.size === state.blocks.byClientId.size;
  // Later spreads win, so for another post the initial session overrides the session values and
  // the selection worked out above it.
  return laidOver(state, {
    ...getSessionChanges(action, state),
    selection: reduceSelection(state.selection, action, gone),
    ...(isDocumentChange && { lastBlockAttributesChange: changedValues(state, blocks, action) }),
    ...(gone.size > 0 && { blockListSettings: withoutGone(state.blockListSettings, gone) }),
    ...(isOtherPost && initialSession),
    blocks,
  });
}

export function reducer(state: State | undefined, action: DocumentAction): State {
  // The first call only creates the state; its action isn't applied.
  if (!state) return createInitialState();
  const next = reduceAction(state, action);
  return laidOver(next, {
    automaticChangeStatus: reduceAutomaticChange(
      state.automaticChangeStatus,
      action,
      next !== state && !state.unaskedDepth,
    ),
    // Plug-ins rely on it that the next action uses this up, whatever it is.
    isNextChangeNotPersistent: action.type === 'MARK_NEXT_CHANGE_AS_NOT_PERSISTENT',
  });
}
