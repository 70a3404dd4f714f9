import type { State } from '../state';

export const getLastInsertedBlocksClientIds = ({
  lastBlockInserted,
}: State): readonly string[] | undefined => lastBlockInserted.clientIds;

export const isBlockInterfaceHidden = (state: State): boolean => state.isBlockInterfaceHidden;
