import { createContext, useContext } from 'react';

/** Which block the views around it belong to. */
export interface BlockEditContextValue {
  /** The block type's name; empty outside any block. */
  readonly name: string;
  readonly isSelected: boolean;
  readonly clientId?: string;
  /** The block's own layout, where its type supports one. */
  readonly layout?: Readonly<Record<string, any>> | null;
  readonly __unstableLayoutClassNames?: string;
}

export const DEFAULT_BLOCK_EDIT_CONTEXT: BlockEditContextValue = { name: '', isSelected: false };

const BlockEditContext = createContext(DEFAULT_BLOCK_EDIT_CONTEXT);

export const BlockEditContextProvider = BlockEditContext.Provider;
export const useBlockEditContext = (): BlockEditContextValue => useContext(BlockEditContext);
