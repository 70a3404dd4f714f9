/*
 * Moves blocks within a container or into another one. Each procedure asks the selectors for
 * permission first and dispatches nothing when it is refused.
 */
import { asList, type OneOrMore } from '../one-or-more';
import type { Procedure } from './procedure';

/** Without an index the blocks go to the end; it counts without them in their own container. */
export const moveBlocksToPosition =
  (
    clientIds: readonly string[],
    fromRootClientId: string | null = '',
    toRootClientId: string | null = '',
    index?: number,
  ): Procedure =>
  ({ select, dispatch }) => {
    // Needed for every move, also between containers, so blocks that can't be moved stop here.
    if (!select.canMoveBlocks(clientIds, fromRootClientId)) return;
    // `null` and the empty string are the same container, where no more checks are needed.
    // Otherwise the old container must let the blocks go and the new one must take them.
    const isAllowed =
      (fromRootClientId || '') === (toRootClientId || '') ||
      (select.canRemoveBlocks(clientIds, fromRootClientId) &&
        select.canInsertBlocks(clientIds, toRootClientId));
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

const moveBlocksBy =
  (type: 'MOVE_BLOCKS_UP' | 'MOVE_BLOCKS_DOWN') =>
  (clientIds: OneOrMore<string>, rootClientId?: string | null): Procedure =>
  ({ select, dispatch }) => {
    // One id or several are both accepted; the check and the action get a list.
    const ids = asList(clientIds);
    if (select.canMoveBlocks(ids, rootClientId)) dispatch({ type, clientIds: ids, rootClientId });
  };

export const moveBlocksUp = moveBlocksBy('MOVE_BLOCKS_UP');
export const moveBlocksDown = moveBlocksBy('MOVE_BLOCKS_DOWN');
