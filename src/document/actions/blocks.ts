/*
 * Procedures that insert, replace, remove, copy and move blocks. They read the state through
 * `select`, give up without a change when a check fails, and otherwise dispatch an action or
 * another procedure. Insertion ends in `insertBlocks` and removal in `removeBlocks`, so the checks
 * there also hold for the shorthands. Inserting and replacing apply preferred styles first, while
 * moving leaves the blocks as they are. Replacing and removing finish by putting a default block
 * into a post that has become empty.
 */
import {
  type Attributes,
  type Block,
  cloneSanitizedBlock,
  createBlock,
  getDefaultBlockName,
  hasBlockSupport,
} from '@/content';
import { deprecated } from '@/platform';
import { asList, type OneOrMore } from '../lists';
import type { BlockEditorSettings } from '../settings/settings';
import type { InitialPosition } from '../state';
import { accepts, type Container, type InsertionMeta, type Procedure, type Select } from './action';
import { multiSelect, selectPreviousBlock } from './selection';

/** Gives new blocks the style that the person prefers for their type, unless they have one. */
function withPreferredStyles(
  blocks: readonly Block[],
  { __experimentalPreferredStyleVariations: preferred }: BlockEditorSettings,
): readonly Block[] {
  return blocks.map((block) => {
    const style = preferred?.value?.[block.name];
    const className: string = block.attributes.className ?? '';
    // Any `is-style-` class counts as a choice already made, whichever style it names.
    if (!style || className.includes('is-style-')) return block;
    if (!hasBlockSupport(block.name, 'defaultStylePicker', true)) return block;
    // With the style `outline`, the class `wide` becomes `wide is-style-outline`. Without a class,
    // `trim` drops the leading space and leaves `is-style-outline`.
    const attributes = { ...block.attributes, className: `${className} is-style-${style}`.trim() };
    // A copy, so the caller's block stays unchanged; it keeps the client id, which
    // `duplicateBlocks` relies on.
    return { ...block, attributes };
  });
}

/** Inserts blocks, but for those that the container doesn't accept. */
export const insertBlocks =
  (
    blocks: OneOrMore<Block>,
    index?: number,
    rootClientId?: Container,
    updateSelection = true,
    initialPosition: InitialPosition | InsertionMeta = 0,
    meta?: InsertionMeta,
  ): Procedure =>
  ({ select, dispatch }) => {
    // An object in the fifth place is the meta of an older signature. `null` has to be ruled out
    // by itself, since its `typeof` is also `object`.
    if (initialPosition !== null && typeof initialPosition === 'object') {
      deprecated("meta argument in qz.data.dispatch('core/block-editor')", {
        since: '5.8',
        hint: 'The meta argument is now the 6th argument of the function',
      });
      // Starts over with the object in sixth place and position 0, then returns so that the blocks
      // aren't inserted twice.
      dispatch(insertBlocks(blocks, index, rootClientId, updateSelection, 0, initialPosition));
      return;
    }
    // Each block is tested alone, so a refused one is dropped and the rest still go in: of three
    // blocks with the middle one refused, two are inserted in their old order. `replaceBlocks` is
    // stricter and takes all or none.
    const accepted = withPreferredStyles(asList(blocks), select.getSettings()).filter((block) =>
      accepts(select, [block], rootClientId),
    );
    if (!accepted.length) return;
    dispatch({
      type: 'INSERT_BLOCKS',
      blocks: accepted,
      index,
      rootClientId,
      time: Date.now(),
      updateSelection,
      initialPosition: updateSelection ? initialPosition : null,
      meta,
    });
  };

/**
 * Leaving out `updateSelection` passes `undefined`, which gives the default of `insertBlocks`:
 * true.
 */
export const insertBlock = (
  block: Block,
  index?: number,
  rootClientId?: Container,
  updateSelection?: boolean,
  meta?: InsertionMeta,
): Procedure => insertBlocks([block], index, rootClientId, updateSelection, 0, meta);

export const insertDefaultBlock =
  (attributes?: Attributes, rootClientId?: Container, index?: number): Procedure =>
  ({ dispatch }) => {
    // Without a default block type there is nothing to create, and the call does nothing.
    const name = getDefaultBlockName();
    if (name) dispatch(insertBlock(createBlock(name, attributes), index, rootClientId));
  };

/** Inserts a block into an empty post, unless the editor draws something else there. */
const ensureDefaultBlock =
  (): Procedure =>
  ({ select, dispatch }) => {
    if (select.getBlockCount() === 0 && !select.getSettings().__unstableHasCustomAppender)
      dispatch(insertDefaultBlock());
  };

/**
 * Whether each block makes room for one of its own type. That is accepted also where no more of them
 * may be added: the host may have edited a block that it doesn't offer.
 */
const areSameTypes = (select: Select, clientIds: readonly string[], blocks: readonly Block[]) =>
  clientIds.length === blocks.length &&
  blocks.every(({ name }, index) => name === select.getBlockName(clientIds[index]));

/**
 * Puts new blocks in the place of others, or changes nothing when the container doesn't accept them
 * all.
 */
export const replaceBlocks =
  (
    clientIds: OneOrMore<string>,
    blocks: OneOrMore<Block>,
    indexToSelect?: number,
    initialPosition: InitialPosition = 0,
    meta?: InsertionMeta,
  ): Procedure =>
  ({ select, dispatch }) => {
    const ids = asList(clientIds);
    const replacements = withPreferredStyles(asList(blocks), select.getSettings());
    // The type comparison comes first, so a like-for-like replacement passes without asking the
    // container. Otherwise the container of the first id decides for all the replacements.
    const isAccepted =
      areSameTypes(select, ids, replacements) ||
      accepts(select, replacements, select.getBlockRootClientId(ids[0]));
    if (!isAccepted) return;
    dispatch({
      type: 'REPLACE_BLOCKS',
      clientIds: ids,
      blocks: replacements,
      time: Date.now(),
      indexToSelect,
      initialPosition,
      meta,
    });
    // Has to follow the replacement, because the block count is read when this procedure runs.
    dispatch(ensureDefaultBlock());
  };

export const replaceBlock = (clientId: string, block: OneOrMore<Block>): Procedure =>
  replaceBlocks(clientId, block);

/** Removes blocks, or none of them when one can't be taken out of its container. */
export const removeBlocks =
  (clientIds: OneOrMore<string> | null | undefined, selectBeforeRemoving = true): Procedure =>
  ({ select, dispatch }) => {
    // Covers `null`, `undefined`, an empty list and an empty string alike.
    if (!clientIds?.length) return;
    const ids = asList(clientIds);
    const isRemovable = (id: string) => select.canRemoveBlock(id, select.getBlockRootClientId(id));
    // Each block is checked against its own container, as the ids may come from different ones. A
    // single refusal keeps them all.
    if (!ids.every(isRemovable)) return;
    // The selection moves while the first block still exists, since its id is the starting point
    // for finding the previous one.
    if (selectBeforeRemoving) dispatch(selectPreviousBlock(ids[0], true));
    dispatch({ type: 'REMOVE_BLOCKS', clientIds: ids });
    dispatch(ensureDefaultBlock());
  };

export const removeBlock = (clientId: string, selectBeforeRemoving?: boolean): Procedure =>
  removeBlocks([clientId], selectBeforeRemoving);

/**
 * Copies blocks behind the last of them. Gives the copies' client ids, or nothing when there are
 * none.
 */
export const duplicateBlocks =
  (
    clientIds: readonly string[] | null | undefined,
    updateSelection = true,
  ): Procedure<readonly string[] | undefined> =>
  ({ select, dispatch }) => {
    if (!clientIds?.length) return undefined;
    const blocks = select.getBlocksByClientId(clientIds) as readonly Block[];
    // A missing block, or one whose type may occur only once, cancels the whole copy. A refusal by
    // the container, below, leaves out just that block.
    if (!blocks.every((block) => block && hasBlockSupport(block.name, 'multiple', true)))
      return undefined;
    const container = select.getBlockRootClientId(clientIds[0]);
    const copies = blocks
      .filter((block) => accepts(select, [block], container))
      .map((block) => cloneSanitizedBlock(block));
    if (!copies.length) return undefined;
    // Counts from the last id in the list: if that block is at index 4, the copies start at 5. The
    // container, however, is that of the first id.
    const index = select.getBlockIndex(clientIds.at(-1)!) + 1;
    dispatch(insertBlocks(copies, index, container, updateSelection));
    const copyIds = copies.map(({ clientId }) => clientId);
    // Runs after the insertion, as the copies must be in the state before they can be selected as
    // a range. A single copy is left to the selection update of `insertBlocks`.
    if (copies.length > 1 && updateSelection) dispatch(multiSelect(copyIds[0], copyIds.at(-1)!));
    return copyIds;
  };

/**
 * The offset is added to the block's own index: for a block at 3, offset 0 inserts at 3 and pushes
 * it down, and offset 1 inserts at 4.
 */
const insertBeside =
  (offset: 0 | 1) =>
  (clientId: string): Procedure =>
  ({ select, dispatch }) => {
    const container = select.getBlockRootClientId(clientId);
    // Only `null` means that there is no container; an empty string goes on to the lock check. Any
    // template lock there prevents the insertion.
    if (container === null || select.getTemplateLock(container)) return;
    dispatch(insertDefaultBlock({}, container, select.getBlockIndex(clientId) + offset));
  };

export const insertBeforeBlock = insertBeside(0);
export const insertAfterBlock = insertBeside(1);

/**
 * Moves blocks to an index, which counts without them in their own container; to the end without an
 * index.
 */
export const moveBlocksToPosition =
  (
    clientIds: readonly string[],
    fromRootClientId: Container = '',
    toRootClientId: Container = '',
    index?: number,
  ): Procedure =>
  ({ select, dispatch }) => {
    // `null` and the empty string count as the same container here, so a move between them needs
    // only `canMoveBlocks`. Different containers are left to `canTransferBlocks`.
    const isAllowed =
      (fromRootClientId || '') === (toRootClientId || '')
        ? select.canMoveBlocks(clientIds, fromRootClientId)
        : select.canTransferBlocks(clientIds, fromRootClientId, toRootClientId);
    if (isAllowed)
      dispatch({
        type: 'MOVE_BLOCKS_TO_POSITION',
        fromRootClientId,
        toRootClientId,
        clientIds,
        index,
      });
  };

export const moveBlockToPosition = (
  clientId: string,
  fromRootClientId?: string | null,
  toRootClientId?: string | null,
  index?: number,
): Procedure => moveBlocksToPosition([clientId], fromRootClientId, toRootClientId, index);

/**
 * Both directions share the check and the payload; only the action type differs.
 */
const moveBlocksBy =
  (type: 'MOVE_BLOCKS_UP' | 'MOVE_BLOCKS_DOWN') =>
  (clientIds: OneOrMore<string>, rootClientId?: Container): Procedure =>
  ({ select, dispatch }) => {
    const ids = asList(clientIds);
    if (select.canMoveBlocks(ids, rootClientId)) dispatch({ type, clientIds: ids, rootClientId });
  };

export const moveBlocksUp = moveBlocksBy('MOVE_BLOCKS_UP');
export const moveBlocksDown = moveBlocksBy('MOVE_BLOCKS_DOWN');
