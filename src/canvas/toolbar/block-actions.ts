import {
  type Block,
  cloneBlock,
  hasBlockSupport,
  isUnmodifiedDefaultBlock,
  serialize,
} from '@/content';
import type { Action, ActionMenu } from '@/controls';
import { blockEditorStore } from '@/document';
import { getCopiedBlocks, setClipboard } from '@/inserter';
import { noticesStore } from '@/notices';
import { __, type Registry, sprintf } from '@/platform';
import { isKeyboardPutAway } from '@/platform/device';
import { editPostStore } from '@/post';
import { getShownType } from '../block/shown-type';
import { keepKeyboardClosed } from '../provider/keep-writing';
import { getTransformations } from './block-transformations';
import { moveBlocks } from './move-blocks';
import { getMoversSetup } from './movers-setup';
import { getConversion } from './reusable-block';

/** The block that a menu belongs to, and what the menu stands in for. */
export interface MenuOwner {
  readonly clientId: string;
  readonly isStackedHorizontally: boolean;
  /** The menu offers to move the block, since the arrows have no room beside its button. */
  readonly wrapBlockMover: boolean;
  /** The menu offers the block's settings, since their button has no room beside its own. */
  readonly wrapBlockSettings: boolean;
  /** Removes the block, where more than the block alone has to go. */
  readonly onDelete?: () => void;
}

/** What the container allows to be done to the block. */
export function getRights(registry: Registry, clientId: string) {
  const select = registry.select(blockEditorStore);
  const rootClientId = select.getBlockRootClientId(clientId);
  const name = select.getBlockName(clientId) ?? '';
  return {
    canMove: select.canMoveBlock(clientId, rootClientId),
    canRemove: select.canRemoveBlock(clientId, rootClientId),
    canDuplicate:
      hasBlockSupport(name, 'multiple', true) && select.canInsertBlockType(name, rootClientId),
  };
}

/** What can be done to a block where it stands; each is one step of undo. */
export function getBlockActions(
  registry: Registry,
  owner: MenuOwner,
  openMenu: (menu: ActionMenu) => void,
): readonly Action[] {
  const { clientId, isStackedHorizontally } = owner;
  const select = registry.select(blockEditorStore);
  const dispatch = registry.dispatch(blockEditorStore);
  const block = select.getBlock(clientId);
  if (!block) return [];

  const title = getShownType(select, clientId)?.title ?? '';
  const rootClientId = select.getBlockRootClientId(clientId);
  const index = select.getBlockIndex(clientId);
  const count = select.getBlockCount(rootClientId);
  const accepts = ({ name }: Block) => select.canInsertBlockType(name, rootClientId);
  const { canMove, canRemove, canDuplicate } = getRights(registry, clientId);
  const { backward, forward } = getMoversSetup(isStackedHorizontally, index + 1);
  const transformations = getTransformations(registry, clientId);
  const [copied] = getCopiedBlocks();
  const conversion = getConversion(registry, clientId);

  const copy = () => setClipboard(serialize(select.getBlocksByClientId(clientId) as Block[]));
  const remove = owner.onDelete ?? (() => void dispatch.removeBlock(clientId));
  const isThere = (id: string) => select.getBlock(id) !== null;
  const keepClosed = (action: Action): Action => ({
    ...action,
    onPress: () =>
      registry.batch(() => keepKeyboardClosed(registry, isKeyboardPutAway(), action.onPress)),
  });
  /** Says so only when it has been done: the post may have changed since the menu opened. */
  function report(isDone: boolean, text: string) {
    if (isDone) registry.dispatch(noticesStore).createSuccessNotice(text);
  }

  const actions: readonly (Action | false | undefined)[] = [
    owner.wrapBlockMover &&
      canMove && {
        label: backward.titleAtEnd,
        disabled: index === 0,
        onPress: () => moveBlocks(registry, [clientId], 'backward', isStackedHorizontally),
      },
    owner.wrapBlockMover &&
      canMove && {
        label: forward.titleAtEnd,
        disabled: index === count - 1,
        onPress: () => moveBlocks(registry, [clientId], 'forward', isStackedHorizontally),
      },
    owner.wrapBlockSettings && {
      label: __('Block settings'),
      onPress: () => void registry.dispatch(editPostStore).openGeneralSidebar('edit-post/block'),
    },
    transformations.length > 0 && {
      label: __('Transform block…'),
      onPress: () =>
        openMenu({
          title: sprintf(__('Transform %s to'), title),
          actions: transformations.map(keepClosed),
          testID: 'block-transformations-menu',
        }),
    },
    canDuplicate && {
      label: __('Copy block'),
      onPress() {
        copy();
        report(true, __('Block copied'));
      },
    },
    canDuplicate &&
      canRemove && {
        label: __('Cut block'),
        onPress() {
          copy();
          remove();
          report(!isThere(clientId), __('Block cut'));
        },
      },
    canDuplicate &&
      copied &&
      accepts(copied) && {
        label: __('Paste block after'),
        onPress() {
          const pasted = cloneBlock(copied);
          if (isUnmodifiedDefaultBlock(block)) dispatch.replaceBlock(clientId, pasted);
          else dispatch.insertBlock(pasted, index + 1, rootClientId);
          report(isThere(pasted.clientId), __('Block pasted'));
        },
      },
    canDuplicate && {
      label: __('Duplicate block'),
      onPress: () => report(Boolean(dispatch.duplicateBlocks([clientId])), __('Block duplicated')),
    },
    conversion,
    canRemove && {
      label: __('Remove block'),
      disabled: count === 1 && isUnmodifiedDefaultBlock(block),
      separated: true,
      isDestructive: true,
      onPress() {
        remove();
        report(!isThere(clientId), __('Block removed'));
      },
    },
  ];
  return actions.filter((action) => action !== false && action !== undefined).map(keepClosed);
}
