import { createContext, createElement, type ReactNode, useContext, useMemo } from 'react';
import { useBlockEditContext } from './edit-context';

/** What is being drawn around a view: ids by the name of the block type that they belong to. */
type Drawn = Readonly<Record<string, ReadonlySet<unknown>>>;

const RecursionContext = createContext<Drawn>({});

function useNameInUse(blockName?: string): string {
  const { name } = useBlockEditContext();
  return blockName || name;
}

interface RecursionProviderProps {
  readonly uniqueId: unknown;
  /** That of the block around it when absent. */
  readonly blockName?: string;
  readonly children?: ReactNode;
}

/** Notes that the content with this id is being drawn, so that it isn't drawn inside itself. */
export function RecursionProvider({ uniqueId, blockName, children }: RecursionProviderProps) {
  const around = useContext(RecursionContext);
  const name = useNameInUse(blockName);
  const value = useMemo(
    () => ({ ...around, [name]: new Set(around[name]).add(uniqueId) }),
    [around, name, uniqueId],
  );
  return createElement(RecursionContext.Provider, { value }, children);
}

export function useHasRecursion(uniqueId: unknown, blockName?: string): boolean {
  const around = useContext(RecursionContext);
  return around[useNameInUse(blockName)]?.has(uniqueId) ?? false;
}
