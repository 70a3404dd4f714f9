/*
 * Builds the actions that need no look at the state: each function fills in defaults, shapes its
 * arguments and hands them to `record` with a type. Actions without a payload come from `plain`.
 * Nothing here checks whether a change is allowed, so callers such as the procedures for blocks do
 * that first. Most functions only pack their arguments, but `updateSettings` also filters them,
 * and the deprecated ones report their use.
 */
import type { Attributes, Block } from '@/content';
import { deprecated } from '@/platform';
import { asList, type OneOrMore } from '../lists';
import type { BlockEditorSettings } from '../settings/settings';
import { keepUsablePresets } from '../settings/usable-presets';
import type { BlockListSettings, InitialPosition, InsertionPoint, SelectionPoint } from '../state';
import { plain, record } from './action';

/** Sets attributes. With `uniqueByBlock` these are a record for each client id. */
export const updateBlockAttributes = (
  clientIds: OneOrMore<string>,
  attributes: Attributes,
  uniqueByBlock = false,
) => record('UPDATE_BLOCK_ATTRIBUTES', { clientIds: asList(clientIds), attributes, uniqueByBlock });

/**
 * `updates` holds just the fields to change, and is passed on without being completed from the
 * block.
 */
export const updateBlock = (clientId: string, updates: Partial<Block>) =>
  record('UPDATE_BLOCK', { clientId, updates });

/**
 * With the defaults the position becomes `null` rather than 0, because a caret position has no
 * meaning when the selection stays where it is.
 */
export const replaceInnerBlocks = (
  rootClientId: string,
  blocks: readonly Block[],
  updateSelection = false,
  initialPosition: InitialPosition = 0,
) =>
  record('REPLACE_INNER_BLOCKS', {
    rootClientId,
    blocks,
    updateSelection,
    initialPosition: updateSelection ? initialPosition : null,
    time: Date.now(),
  });

export const setHasControlledInnerBlocks = (clientId: string, hasControlledInnerBlocks: boolean) =>
  record('SET_HAS_CONTROLLED_INNER_BLOCKS', { hasControlledInnerBlocks, clientId });

export const __unstableSaveReusableBlock = (id: number | string, updatedId: number | string) =>
  record('SAVE_REUSABLE_BLOCK_SUCCESS', { id, updatedId });

/**
 * Position 0 is the default, so a caller that wants none has to pass another value explicitly.
 */
export const selectBlock = (clientId: string, initialPosition: InitialPosition = 0) =>
  record('SELECT_BLOCK', { initialPosition, clientId });

export const clearSelectedBlock = plain('CLEAR_SELECTED_BLOCK');

/**
 * Has no default position, unlike `selectBlock`: leaving it out records `undefined`.
 */
export const resetSelection = (
  selectionStart: SelectionPoint,
  selectionEnd: SelectionPoint,
  initialPosition?: InitialPosition,
) => record('RESET_SELECTION', { selectionStart, selectionEnd, initialPosition });

/** Moves the selection: to a range in one text of a block, or to both ends as they are given. */
export const selectionChange = (
  clientId: string | { readonly start: SelectionPoint; readonly end: SelectionPoint },
  attributeKey?: string,
  startOffset?: number,
  endOffset?: number,
) =>
  record(
    'SELECTION_CHANGE',
    typeof clientId === 'string' ? { clientId, attributeKey, startOffset, endOffset } : clientId,
  );

export const startMultiSelect = plain('START_MULTI_SELECT');
export const stopMultiSelect = plain('STOP_MULTI_SELECT');
/**
 * Called without an argument it enables selection; disabling takes an explicit `false`.
 */
export const toggleSelection = (isSelectionEnabled = true) =>
  record('TOGGLE_SELECTION', { isSelectionEnabled });
export const startTyping = plain('START_TYPING');
export const stopTyping = plain('STOP_TYPING');
/**
 * Without ids the record carries an empty list, so its `clientIds` isn't `undefined`.
 */
export const startDraggingBlocks = (clientIds: readonly string[] = []) =>
  record('START_DRAGGING_BLOCKS', { clientIds });
export const stopDraggingBlocks = plain('STOP_DRAGGING_BLOCKS');

/**
 * The empty default lets the options be left out altogether; both fields are then `undefined` in
 * the record.
 */
export const showInsertionPoint = (
  rootClientId: string | undefined,
  index: number,
  {
    __unstableWithInserter,
    operation,
  }: Pick<InsertionPoint, '__unstableWithInserter' | 'operation'> = {},
) => record('SHOW_INSERTION_POINT', { rootClientId, index, __unstableWithInserter, operation });

/**
 * Unlike `__experimentalUpdateSettings`, passes the features through `keepUsablePresets` before
 * they are recorded.
 */
export function updateSettings(settings: BlockEditorSettings) {
  const { __experimentalFeatures: features } = settings;
  // Without features this is `undefined`, and spreading that adds no key. An update of other
  // settings therefore doesn't carry an `__experimentalFeatures` entry that the caller never gave.
  const usable = features && { __experimentalFeatures: keepUsablePresets(features) };
  // `usable` is spread last so that the filtered features replace the given ones. The caller's
  // object isn't changed.
  return record('UPDATE_SETTINGS', { settings: { ...settings, ...usable } });
}
/**
 * `settings` may be missing, and the record then holds `undefined` for that client id.
 */
export const updateBlockListSettings = (clientId: string, settings?: BlockListSettings) =>
  record('UPDATE_BLOCK_LIST_SETTINGS', { clientId, settings });
export const setTemplateValidity = (isValid: boolean) =>
  record('SET_TEMPLATE_VALIDITY', { isValid });
/**
 * One record can cover many blocks, with a boolean under each key.
 */
export const setBlockVisibility = (updates: Readonly<Record<string, boolean>>) =>
  record('SET_BLOCK_VISIBILITY', { updates });
export const toggleBlockMode = (clientId: string) => record('TOGGLE_BLOCK_MODE', { clientId });
export const toggleBlockHighlight = (clientId: string, isHighlighted: boolean) =>
  record('TOGGLE_BLOCK_HIGHLIGHT', { clientId, isHighlighted });
export const __unstableSetTemporarilyEditingAsBlocks = (
  temporarilyEditingAsBlocks: string | null,
) => record('SET_TEMPORARILY_EDITING_AS_BLOCKS', { temporarilyEditingAsBlocks });

/**
 * Puts the action's name into the full call, so that the notice shows what the caller wrote.
 */
const reportDeprecated = (name: string, options: Parameters<typeof deprecated>[1]) =>
  deprecated(`qz.data.dispatch( "core/block-editor" ).${name}`, options);

/**
 * Still returns its own working record after the notice, unlike the two functions below.
 */
export function receiveBlocks(blocks: readonly Block[]) {
  reportDeprecated('receiveBlocks', { since: '5.9', alternative: 'resetBlocks or insertBlocks' });
  return record('RECEIVE_BLOCKS', { blocks });
}

/**
 * Callers still dispatch the result, so it has to be an action, though one with an empty payload.
 */
export function enterFormattedText() {
  reportDeprecated('enterFormattedText', { since: '6.1', version: '6.3' });
  return record('DO_NOTHING', {});
}

/**
 * Counterpart of `enterFormattedText`, with the same notice and the same empty action.
 */
export function exitFormattedText() {
  reportDeprecated('exitFormattedText', { since: '6.1', version: '6.3' });
  return record('DO_NOTHING', {});
}
