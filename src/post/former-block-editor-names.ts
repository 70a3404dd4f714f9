/*
 * Keeps calls to the block editor's operations working under the post editor's name. Two lists of
 * names are turned into objects of functions when the module loads; a call to one of them reports
 * the move and then looks up the same name in core/block-editor. Former duties with no successor
 * here report their use and do nothing more.
 */
import {
  createRegistrySelector,
  type DeprecationOptions,
  deprecated,
  type ProcedureContext,
} from '@/platform';

/**
 * A name is used unchanged as the key in core/block-editor, so it must exist there or the call
 * throws. The const assertion keeps the names as literal types, which become the keys of the
 * result.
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

/**
 * The same rule holds for these: the name listed is the name dispatched.
 */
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
 * For select and getBlock, the report names getBlock on core/editor as the old call and getBlock
 * on core/block-editor as the alternative.
 */
function reportMove(operation: 'select' | 'dispatch', name: string): void {
  const nameIn = (store: string) => `\`qz.data.${operation}( '${store}' ).${name}\``;
  const options = { since: '5.3', version: '6.2', alternative: nameIn('core/block-editor') };
  deprecated(nameIn('core/editor'), options);
}

/**
 * Arguments and results are any, so the compiler checks the names but not how they are called.
 */
type Forwarded<Name extends string> = Record<Name, (...args: any[]) => any>;

/**
 * Calls create once for each name. Object.fromEntries types its keys as plain strings, so the cast
 * brings the known names back.
 */
const fromNames = <Name extends string>(
  names: readonly Name[],
  create: (name: Name) => (...args: any[]) => any,
) => Object.fromEntries(names.map((name) => [name, create(name)])) as Forwarded<Name>;

/** The block editor's selectors, from when its blocks were kept in the post editor's store. */
export const formerSelectors = fromNames(selectorNames, (name) =>
  createRegistrySelector((select) => (_state: unknown, ...args: unknown[]) => {
    // The report comes at the time of the call, not when the selector is made, so loading the
    // module reports nothing.
    reportMove('select', name);
    // This store's own state is dropped and the remaining arguments are passed on. The store is
    // found by its name, so the registry must hold one called core/block-editor.
    return select('core/block-editor')[name](...args);
  }),
);

/** Its actions likewise. */
export const formerActions = fromNames(
  actionNames,
  (name) =>
    (...args: unknown[]) =>
    ({ registry }: ProcedureContext): void => {
      // The registry is that of the running dispatch, so the forwarded action reaches the block
      // editor beside this post editor. Its result is not handed back.
      reportMove('dispatch', name);
      registry.dispatch('core/block-editor')[name](...args);
    },
);

const inEntityStore = 'Use the core entities store instead';

/**
 * The keys serve twice: they are the names of the actions made below and the way to find the
 * options for their report.
 */
const formerDuties: Readonly<Record<string, DeprecationOptions>> = {
  createUndoLevel: { since: '6.0', version: '6.3', alternative: inEntityStore },
  refreshPost: { since: '6.0', version: '6.3', alternative: inEntityStore },
  resetPost: {
    since: '6.0',
    version: '6.3',
    alternative: 'Initialize the editor with the setupEditorState action',
  },
  updatePost: { since: '5.7', alternative: inEntityStore },
};

/** Actions that no longer do anything. */
export const formerNoOps = fromNames(Object.keys(formerDuties), (name) => () => {
  deprecated(`qz.data.dispatch( 'core/editor' ).${name}`, formerDuties[name]);
  // Arguments are ignored, but an action with a type is still returned, so that dispatch has
  // something to handle.
  return { type: 'DO_NOTHING' };
});
