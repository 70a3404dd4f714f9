/*
 * Decides whether blocks may be inserted, removed, moved, edited or locked. The answers combine
 * the editor's settings, the container's list settings, the limits a block type declares and the
 * lock attribute of the single block. A null container means the top level throughout. The plural
 * forms ask the singular ones about each block and refuse as a whole if one is refused, and a
 * transfer needs leave to move and remove at the source and to insert at the target.
 */
import { type Block, type BlockType, hasBlockSupport, normalizeBlockType } from '@/content';
import { applyFilters } from '@/platform';
import { isAllowed } from '../settings/settings';
import type { State, TemplateLock } from '../state';
import { getBlockListSettings } from './interaction';
import { hasSelectedInnerBlock, isBlockSelected } from './selection';
import {
  areInnerBlocksControlled,
  getBlock,
  getBlockAttributes,
  getBlockName,
  getBlockParents,
  getBlockParentsByBlockName,
  getBlockRootClientId,
  isBlockValid,
} from './tree';

/**
 * Merges the filter's signature into the hook types, so that its callbacks and the call in
 * canInsertBlockType share one declared shape.
 */
declare module '@/platform/hooks' {
  interface HookTypes {
    'blockEditor.__unstableCanInsertBlockType': (
      canInsert: boolean,
      type: BlockType,
      rootClientId: string | null,
      blocks: {
        getBlock(clientId: string): Block | null;
        getBlockParentsByBlockName(
          clientId: string,
          name: string,
          ascending?: boolean,
        ): readonly string[];
      },
    ) => boolean;
  }
}

type TypeOrName = string | BlockType;

/**
 * The top level takes its lock from the editor's settings, a container from its own list settings.
 * Parents aren't searched, and no entry means no lock.
 */
export const getTemplateLock = (state: State, rootClientId?: string | null): TemplateLock =>
  (rootClientId ? getBlockListSettings(state, rootClientId) : state.settings)?.templateLock ??
  false;

/**
 * Whether a container is written back as it stood, because it couldn't be read for certain.
 * Whatever is taken out of it, put into it or moved inside it would be lost.
 */
const isUnreadable = (state: State, rootClientId: string | null): boolean =>
  Boolean(rootClientId) && !isBlockValid(state, rootClientId!);

/** Whether a block of the type may be put into the container. */
export function canInsertBlockType(
  state: State,
  blockName: TypeOrName,
  rootClientId: string | null = null,
): boolean {
  const blockType = normalizeBlockType(blockName);
  // Without a list in the settings the fallback true lets each registered type through.
  if (!blockType || !isAllowed(state.settings.allowedBlockTypes, blockType.name, true))
    return false;
  // Any lock bars insertion, "insert" and "contentOnly" included, whereas moving is barred by
  // "all" alone.
  if (getTemplateLock(state, rootClientId)) return false;
  const listSettings = getBlockListSettings(state, rootClientId);
  // A container whose list settings aren't recorded yet refuses everything, since its limits are
  // unknown. The top level has no such entry and is exempt.
  if ((rootClientId && !listSettings) || isUnreadable(state, rootClientId)) return false;

  // Null stands for a side without an opinion. "core/item" names "core/list" as parent, so a list
  // that allows just headings gives [false, true] and admits it; "core/columns" without a list
  // gives [null, false] and refuses.
  const verdicts = [
    isAllowed(listSettings?.allowedBlocks, blockType.name, null),
    isAllowed(blockType.parent, getBlockName(state, rootClientId), null),
  ];
  // One side is enough to admit the other: a type that names the container as its parent needs no
  // mention in the container's own list.
  if (!verdicts.includes(true) && verdicts.includes(false)) return false;
  // A type that declares no ancestor gets true at the first step and so passes anywhere.
  const isAncestor = (clientId: string | null) =>
    isAllowed(blockType.ancestor, getBlockName(state, clientId), true);
  // The container itself counts as an ancestor, so "core/column" fits directly inside
  // "core/columns" as well as deeper down.
  if (![rootClientId, ...getBlockParents(state, rootClientId)].some(isAncestor)) return false;

  // Runs last, after the refusals above have returned, so a filter can veto a type but can't admit
  // one.
  return Boolean(
    applyFilters('blockEditor.__unstableCanInsertBlockType', true, blockType, rootClientId, {
      getBlock: (clientId: string) => getBlock(state, clientId),
      getBlockParentsByBlockName: (clientId: string, name: string, ascending?: boolean) =>
        getBlockParentsByBlockName(state, clientId, name, ascending),
    }),
  );
}

export const canInsertBlocks = (
  state: State,
  clientIds: readonly string[],
  rootClientId: string | null = null,
): boolean =>
  clientIds.every((clientId) =>
    canInsertBlockType(state, getBlockName(state, clientId)!, rootClientId),
  );

export function canRemoveBlock(
  state: State,
  clientId: string,
  rootClientId: string | null = null,
): boolean {
  const attributes = getBlockAttributes(state, clientId);
  // A block that is gone doesn't stand in the way of removing the rest; canMoveBlock answers false
  // for it instead.
  if (!attributes) return true;
  if (isUnreadable(state, rootClientId)) return false;
  const isLocked: boolean | undefined = attributes.lock?.remove;
  // The block's own setting wins in both directions: remove set to false frees it under an "all"
  // lock, and true holds it where there is no lock.
  return isLocked === undefined ? !getTemplateLock(state, rootClientId) : !isLocked;
}

/**
 * The container is checked here too because canRemoveBlock says true for a missing block before it
 * looks at the container.
 */
export const canRemoveBlocks = (
  state: State,
  clientIds: readonly string[],
  rootClientId: string | null = null,
): boolean =>
  !isUnreadable(state, rootClientId) &&
  clientIds.every((clientId) => canRemoveBlock(state, clientId, rootClientId));

export function canMoveBlock(
  state: State,
  clientId: string,
  rootClientId: string | null = null,
): boolean {
  const attributes = getBlockAttributes(state, clientId);
  if (!attributes || isUnreadable(state, rootClientId)) return false;
  const isLocked: boolean | undefined = attributes.lock?.move;
  // Under an "insert" lock blocks can still be reordered, though not removed.
  return isLocked === undefined ? getTemplateLock(state, rootClientId) !== 'all' : !isLocked;
}

export const canMoveBlocks = (
  state: State,
  clientIds: readonly string[],
  rootClientId: string | null = null,
): boolean =>
  !isUnreadable(state, rootClientId) &&
  clientIds.every((clientId) => canMoveBlock(state, clientId, rootClientId));

/** Whether blocks may leave their container for another one. */
export const canTransferBlocks = (
  state: State,
  clientIds: readonly string[],
  from: string | null,
  to: string | null,
): boolean =>
  canMoveBlocks(state, clientIds, from) &&
  canRemoveBlocks(state, clientIds, from) &&
  canInsertBlocks(state, clientIds, to);

/**
 * A missing block or one without a lock counts as editable.
 */
export const canEditBlock = (state: State, clientId: string): boolean =>
  !getBlockAttributes(state, clientId)?.lock?.edit;

export const canLockBlockType = (state: State, nameOrType: TypeOrName): boolean =>
  hasBlockSupport(nameOrType, 'lock', true) && Boolean(state.settings.canLockBlocks);

/** The outermost of the containers that lock the block's content. */
export const __unstableGetContentLockingParent = (
  state: State,
  clientId: string,
): string | undefined =>
  getBlockParents(state, clientId).find(
    (parent) => getTemplateLock(state, parent) === 'contentOnly',
  );

/** Whether the block can't be edited in place. */
export function __unstableHasActiveBlockOverlayActive(state: State, clientId: string): boolean {
  // An edit lock covers the block even while it is selected, and so does zoom-out for top-level
  // blocks; the two guards after them give way to a selection.
  if (!canEditBlock(state, clientId)) return true;
  if (state.editorMode === 'zoom-out' && !getBlockRootClientId(state, clientId)) return true;
  const isGuarded =
    state.editorMode === 'navigation' ||
    (areInnerBlocksControlled(state, clientId) &&
      !hasBlockSupport(getBlockName(state, clientId)!, '__experimentalDisableBlockOverlay', false));
  // Selecting the block or something inside it lifts the cover, so that the user can work there.
  return (
    isGuarded && !isBlockSelected(state, clientId) && !hasSelectedInnerBlock(state, clientId, true)
  );
}

/**
 * Looks at the parents alone; a block that is itself covered isn't within an overlay for that
 * reason.
 */
export const __unstableIsWithinBlockOverlay = (state: State, clientId: string): boolean =>
  getBlockParents(state, clientId).some((parent) =>
    __unstableHasActiveBlockOverlayActive(state, parent),
  );
