import type { State } from '../state';

export const getLastInsertedBlocksClientIds = ({
  lastBlockInserted,
}: State): readonly string[] | undefined => lastBlockInserted.clientIds;

export const isBlockInterfaceHidden = (state: State): boolean => state.isBlockInterfaceHidden;

/** A map that is replaced when a block comes, goes or keeps something else. */
export const getAttributesByBlock = (state: State) => state.blocks.attributes;
