import { createContext, createElement, type ReactNode, useContext, useMemo } from 'react';
import { type Attributes, hasBlockSupport } from '@/content';
import { useSelect } from '@/platform';
import { blockEditorStore } from './store';

/** Values that a block gives to the blocks inside it, by context key. */
export type BlockContextValue = Readonly<Record<string, unknown>>;

export const BlockContext = createContext<BlockContextValue>({});

interface BlockContextProviderProps {
  readonly value: BlockContextValue;
  readonly children?: ReactNode;
}

/** Gives values to the views inside, on top of those that blocks around have given. */
export function BlockContextProvider({ value, children }: BlockContextProviderProps) {
  const enclosing = useContext(BlockContext);
  const merged = useMemo(() => ({ ...enclosing, ...value }), [enclosing, value]);
  return createElement(BlockContext.Provider, { value: merged }, children);
}

/** Which block the views around it belong to. */
export interface BlockEditContextValue {
  /** The block type's name; empty outside any block. */
  readonly name: string;
  readonly isSelected: boolean;
  readonly clientId?: string;
  /** The layout of the block itself, where its type supports one. */
  readonly layout?: Attributes | null;
  readonly __unstableLayoutClassNames?: string;
}

export const DEFAULT_BLOCK_EDIT_CONTEXT: BlockEditContextValue = { name: '', isSelected: false };

const BlockEditContext = createContext(DEFAULT_BLOCK_EDIT_CONTEXT);

export const BlockEditContextProvider = BlockEditContext.Provider;
export const useBlockEditContext = (): BlockEditContextValue => useContext(BlockEditContext);

/** Whether the block that a view belongs to shows its controls: it is selected, and not hidden. */
export function useBlockControlsVisibility(): boolean {
  const { clientId, isSelected } = useBlockEditContext();
  return useSelect(
    (select) => {
      // Every block on the screen asks this after every change.
      if (!isSelected) return false;
      const { getBlockRootClientId, getBlockName } = select(blockEditorStore);
      const container = getBlockName(getBlockRootClientId(clientId));
      return !container || !hasBlockSupport(container, '__experimentalHideChildBlockControls');
    },
    [clientId, isSelected],
  );
}

/** What is being drawn around a view: ids by the name of the block type that they belong to. */
type Drawn = Readonly<Record<string, ReadonlySet<unknown>>>;

const RecursionContext = createContext<Drawn>({});

function useNameInUse(blockName?: string): string {
  const { name } = useBlockEditContext();
  return blockName || name;
}

interface RecursionProviderProps {
  readonly uniqueId: unknown;
  /** Type of the block that draws the content; when absent, that of the block around this view. */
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

/** Contents that lie in each other; nobody means more than a few, and a phone can't draw many. */
const deepest = 10;

/** Whether the content with this id lies in itself, or too deep in others of its kind. */
export function useHasRecursion(uniqueId: unknown, blockName?: string): boolean {
  const ids = useContext(RecursionContext)[useNameInUse(blockName)];
  return ids !== undefined && (ids.has(uniqueId) || ids.size >= deepest);
}
