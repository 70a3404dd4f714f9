/*
 * Keeps old operations of the "core/editor" store callable after their work moved elsewhere or
 * ended. Each one first reports itself as deprecated; it then forwards to the block editor's
 * store, reads the editor's selection, or gives a fixed answer. Lists of names drive most of it:
 * fromNames turns a list into an object with one function per name, and the two exported objects
 * are merged into the store's selectors and actions.
 */
import { blockEditorStore } from '@/document';
import {
  createRegistrySelector,
  type DeprecationOptions,
  deprecated,
  type ProcedureContext,
} from '@/platform';
import type { EditorState } from '../editor';
import { getEditorSelection } from '../post-selectors';

/**
 * Each name is looked up on the block editor's store under the same spelling when it is called.
 * The const assertion keeps the exact names in the type of the resulting object.
 */
const selectorNames = [
  'getBlockName',
  'isBlockValid',
  'getBlockAttributes',
  'getBlock',
  'getBlocks',
  'getClientIdsOfDescendants',
  'getClientIdsWithDescendants',
  'getGlobalBlockCount',
  'getBlocksByClientId',
  'getBlockCount',
  'getBlockSelectionStart',
  'getBlockSelectionEnd',
  'getSelectedBlockCount',
  'hasSelectedBlock',
  'getSelectedBlockClientId',
  'getSelectedBlock',
  'getBlockRootClientId',
  'getBlockHierarchyRootClientId',
  'getAdjacentBlockClientId',
  'getPreviousBlockClientId',
  'getNextBlockClientId',
  'getSelectedBlocksInitialCaretPosition',
  'getMultiSelectedBlockClientIds',
  'getMultiSelectedBlocks',
  'getFirstMultiSelectedBlockClientId',
  'getLastMultiSelectedBlockClientId',
  'isFirstMultiSelectedBlock',
  'isBlockMultiSelected',
  'isAncestorMultiSelected',
  'getMultiSelectedBlocksStartClientId',
  'getMultiSelectedBlocksEndClientId',
  'getBlockOrder',
  'getBlockIndex',
  'isBlockSelected',
  'hasSelectedInnerBlock',
  'isBlockWithinSelection',
  'hasMultiSelection',
  'isMultiSelecting',
  'isSelectionEnabled',
  'getBlockMode',
  'isTyping',
  'isCaretWithinFormattedText',
  'getBlockInsertionPoint',
  'isBlockInsertionPointVisible',
  'isValidTemplate',
  'getTemplate',
  'getTemplateLock',
  'canInsertBlockType',
  'getInserterItems',
  'hasInserterItems',
  'getBlockListSettings',
] as const;

const actionNames = [
  'resetBlocks',
  'receiveBlocks',
  'updateBlock',
  'updateBlockAttributes',
  'selectBlock',
  'startMultiSelect',
  'stopMultiSelect',
  'multiSelect',
  'clearSelectedBlock',
  'toggleSelection',
  'replaceBlocks',
  'replaceBlock',
  'moveBlocksDown',
  'moveBlocksUp',
  'moveBlockToPosition',
  'insertBlock',
  'insertBlocks',
  'showInsertionPoint',
  'hideInsertionPoint',
  'setTemplateValidity',
  'synchronizeTemplate',
  'mergeBlocks',
  'removeBlocks',
  'removeBlock',
  'toggleBlockMode',
  'startTyping',
  'stopTyping',
  'enterFormattedText',
  'exitFormattedText',
  'insertDefaultBlock',
  'updateBlockListSettings',
] as const;

/**
 * Both texts come from one name: for "select" and "getBlockCount" the feature reads
 * `qz.data.select( 'core/editor' ).getBlockCount`, and the alternative differs in the store's name
 * alone. The editor's tests compare this text to the letter, spaces included.
 */
function reportMove(operation: 'select' | 'dispatch', name: string): void {
  const nameIn = (store: string) => `\`qz.data.${operation}( '${store}' ).${name}\``;
  const options = { since: '5.3', version: '6.2', alternative: nameIn('core/block-editor') };
  deprecated(nameIn('core/editor'), options);
}

type AnyFunction = (...args: readonly any[]) => any;
type Functions<Name extends string> = Readonly<Record<Name, AnyFunction>>;

/**
 * Object.fromEntries loses track of which keys it was given, so the cast puts the names back. It
 * holds because every name in the list gets an entry.
 */
const fromNames = <Name extends string>(
  names: readonly Name[],
  create: (name: Name) => AnyFunction,
) => Object.fromEntries(names.map((name) => [name, create(name)])) as Functions<Name>;

const reportSelector = (name: string, options: DeprecationOptions) =>
  deprecated(`select('core/editor').${name}`, options);

const noHistory = { since: '5.7', hint: 'No state history is kept on this store anymore' };

/**
 * The name is passed in for the report, since the function can't tell under which key it is
 * stored. Without a selection the result is undefined.
 */
const readSelection =
  (name: string, end: 'selectionStart' | 'selectionEnd') => (state: EditorState) => {
    reportSelector(name, {
      since: '5.8',
      alternative: "select('core/editor').getEditorSelection",
    });
    return getEditorSelection(state)?.[end];
  };

export const selectors = {
  /** The block editor's selectors, from when its blocks were kept in the post editor's store. */
  ...fromNames(selectorNames, (name) =>
    createRegistrySelector((select) => (_state: unknown, ...args: readonly unknown[]) => {
      // The post editor's state is dropped, because the selector taken from the registry already
      // reads its own store's state. Only the arguments after the state are passed on.
      reportMove('select', name);
      return (select(blockEditorStore)[name] as AnyFunction)(...args);
    }),
  ),
  getEditorSelectionStart: readSelection('getEditorSelectionStart', 'selectionStart'),
  getEditorSelectionEnd: readSelection('getEditorSelectionEnd', 'selectionEnd'),
  // No state is read here: null stands for having no earlier state to offer, just as inSomeHistory
  // below answers false for any arguments.
  getStateBeforeOptimisticTransaction() {
    reportSelector('getStateBeforeOptimisticTransaction', noHistory);
    return null;
  },
  inSomeHistory() {
    reportSelector('inSomeHistory', noHistory);
    return false;
  },
};

const inEntityStore = 'Use the core entities store instead';

/**
 * Using satisfies checks each entry's shape yet keeps the four keys exact, so the keys can serve
 * as the list of action names below. A new entry here becomes a new action without further code.
 */
const formerDuties = {
  createUndoLevel: { since: '6.0', version: '6.3', alternative: inEntityStore },
  refreshPost: { since: '6.0', version: '6.3', alternative: inEntityStore },
  resetPost: {
    since: '6.0',
    version: '6.3',
    alternative: 'Initialize the editor with the setupEditorState action',
  },
  updatePost: { since: '5.7', alternative: inEntityStore },
} satisfies Record<string, DeprecationOptions>;

export const actions = {
  /** The block editor's actions, from when its blocks were kept in the post editor's store. */
  ...fromNames(
    actionNames,
    (name) =>
      (...args: readonly unknown[]) =>
      ({ registry }: ProcedureContext): void => {
        // The procedure has no return value, so whatever the block editor's action gives back
        // can't be read through the old name.
        reportMove('dispatch', name);
        (registry.dispatch(blockEditorStore)[name] as AnyFunction)(...args);
      },
  ),
  /** Actions that no longer do anything. */
  ...fromNames(Object.keys(formerDuties) as (keyof typeof formerDuties)[], (name) => () => {
    // The report is made when the action is created. The plain object returned gives dispatch a
    // well-formed action that carries no data.
    deprecated(`qz.data.dispatch( 'core/editor' ).${name}`, formerDuties[name]);
    return { type: 'DO_NOTHING' };
  }),
};
