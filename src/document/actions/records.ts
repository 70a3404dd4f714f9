import type { Attributes, Block } from '@/content';
import { deprecated } from '@/platform';
import { asList, type OneOrMore } from '../one-or-more';
import type { BlockEditorSettings } from '../settings/settings';
import type { BlockListSettings, InitialPosition, SelectionPoint } from '../state';
import { __experimentalUpdateSettings } from './private';

export const updateBlockAttributes = (
  clientIds: OneOrMore<string>,
  attributes: Attributes,
  /** The attributes are a record for each client id. */
  uniqueByBlock = false,
) => ({
  type: 'UPDATE_BLOCK_ATTRIBUTES',
  clientIds: asList(clientIds),
  attributes,
  uniqueByBlock,
});

export const updateBlock = (clientId: string, updates: Partial<Block>) => ({
  type: 'UPDATE_BLOCK',
  clientId,
  updates,
});

export const replaceInnerBlocks = (
  rootClientId: string,
  blocks: readonly Block[],
  updateSelection = false,
  initialPosition: InitialPosition = 0,
) => ({
  type: 'REPLACE_INNER_BLOCKS',
  rootClientId,
  blocks,
  updateSelection,
  initialPosition: updateSelection ? initialPosition : null,
  time: Date.now(),
});

export const toggleBlockMode = (clientId: string) => ({ type: 'TOGGLE_BLOCK_MODE', clientId });

export const setTemplateValidity = (isValid: boolean) => ({
  type: 'SET_TEMPLATE_VALIDITY',
  isValid,
});

export const updateBlockListSettings = (clientId: string, settings?: BlockListSettings) => ({
  type: 'UPDATE_BLOCK_LIST_SETTINGS',
  clientId,
  settings,
});

export const updateSettings = (settings: BlockEditorSettings) =>
  __experimentalUpdateSettings(settings);

export const toggleBlockHighlight = (clientId: string, isHighlighted: boolean) => ({
  type: 'TOGGLE_BLOCK_HIGHLIGHT',
  clientId,
  isHighlighted,
});

export const __unstableSaveReusableBlock = (id: number | string, updatedId: number | string) => ({
  type: 'SAVE_REUSABLE_BLOCK_SUCCESS',
  id,
  updatedId,
});

export const setHasControlledInnerBlocks = (
  clientId: string,
  hasControlledInnerBlocks: boolean,
) => ({ type: 'SET_HAS_CONTROLLED_INNER_BLOCKS', hasControlledInnerBlocks, clientId });

export const __unstableMarkLastChangeAsPersistent = () => ({
  type: 'MARK_LAST_CHANGE_AS_PERSISTENT',
});

export const __unstableMarkNextChangeAsNotPersistent = () => ({
  type: 'MARK_NEXT_CHANGE_AS_NOT_PERSISTENT',
});

export const __unstableSetTemporarilyEditingAsBlocks = (
  temporarilyEditingAsBlocks: string | null,
) => ({ type: 'SET_TEMPORARILY_EDITING_AS_BLOCKS', temporarilyEditingAsBlocks });

export const setBlockVisibility = (updates: Readonly<Record<string, boolean>>) => ({
  type: 'SET_BLOCK_VISIBILITY',
  updates,
});

export const selectBlock = (clientId: string, initialPosition: InitialPosition = 0) => ({
  type: 'SELECT_BLOCK',
  initialPosition,
  clientId,
});

export const startMultiSelect = () => ({ type: 'START_MULTI_SELECT' });
export const stopMultiSelect = () => ({ type: 'STOP_MULTI_SELECT' });
export const clearSelectedBlock = () => ({ type: 'CLEAR_SELECTED_BLOCK' });

export const resetSelection = (
  selectionStart: SelectionPoint,
  selectionEnd: SelectionPoint,
  initialPosition?: InitialPosition,
) => ({ type: 'RESET_SELECTION', selectionStart, selectionEnd, initialPosition });

/** Takes a block and a range in one of its texts, or both ends as they are. */
export const selectionChange = (
  clientId: string | { readonly start: SelectionPoint; readonly end: SelectionPoint },
  attributeKey?: string,
  startOffset?: number,
  endOffset?: number,
) =>
  typeof clientId === 'string'
    ? { type: 'SELECTION_CHANGE', clientId, attributeKey, startOffset, endOffset }
    : { type: 'SELECTION_CHANGE', ...clientId };

export const toggleSelection = (isSelectionEnabled = true) => ({
  type: 'TOGGLE_SELECTION',
  isSelectionEnabled,
});

export const startTyping = () => ({ type: 'START_TYPING' });
export const stopTyping = () => ({ type: 'STOP_TYPING' });

export const startDraggingBlocks = (clientIds: readonly string[] = []) => ({
  type: 'START_DRAGGING_BLOCKS',
  clientIds,
});
export const stopDraggingBlocks = () => ({ type: 'STOP_DRAGGING_BLOCKS' });

export const showInsertionPoint = (
  rootClientId: string | undefined,
  index: number,
  {
    __unstableWithInserter,
    operation,
  }: { readonly __unstableWithInserter?: boolean; readonly operation?: string } = {},
) => ({ type: 'SHOW_INSERTION_POINT', rootClientId, index, __unstableWithInserter, operation });

const reportDeprecated = (name: string, options: Parameters<typeof deprecated>[1]) =>
  deprecated(`qz.data.dispatch( "core/block-editor" ).${name}`, options);

export function receiveBlocks(blocks: readonly Block[]) {
  reportDeprecated('receiveBlocks', { since: '5.9', alternative: 'resetBlocks or insertBlocks' });
  return { type: 'RECEIVE_BLOCKS', blocks };
}

export function enterFormattedText() {
  reportDeprecated('enterFormattedText', { since: '6.1', version: '6.3' });
  return { type: 'DO_NOTHING' };
}

export function exitFormattedText() {
  reportDeprecated('exitFormattedText', { since: '6.1', version: '6.3' });
  return { type: 'DO_NOTHING' };
}
