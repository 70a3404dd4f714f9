import { createContext, createElement, type ReactNode, useContext, useMemo } from 'react';

/** Values that a block gives to the blocks inside it, by context key. */
export type BlockContextValue = Readonly<Record<string, unknown>>;

export const BlockContext = createContext<BlockContextValue>({});

interface BlockContextProviderProps {
  readonly value: BlockContextValue;
  readonly children?: ReactNode;
}

/** Lays the values over those of the blocks around. */
export function BlockContextProvider({ value, children }: BlockContextProviderProps) {
  const enclosing = useContext(BlockContext);
  const merged = useMemo(() => ({ ...enclosing, ...value }), [enclosing, value]);
  return createElement(BlockContext.Provider, { value: merged }, children);
}
