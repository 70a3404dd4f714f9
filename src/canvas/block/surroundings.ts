import { createContext, useContext, useMemo } from 'react';
import { useWindowDimensions } from 'react-native';
import { blockEditorStore } from '@/document';
import { useSelect } from '@/platform';
import type { BlockLayout } from '@/styles';
import type { WindowSize } from '../alignment/alignment';
import { useLayout } from '../inner-blocks/layout';
import { type GetBlockStyle, useBlockStyles } from './block-styles';
import type { EditProps } from './edit-props';

/** What a container's view says about the blocks in it. */
export interface BlockListLook {
  /** The container; absent for the top level. */
  readonly rootClientId?: string;
  readonly marginHorizontal?: number;
  readonly marginVertical?: number;
  /** The container's width. */
  readonly parentWidth?: number;
  /** "stretch": blocks beside one another share the line. */
  readonly contentResizeMode?: string;
  readonly contentStyle?: EditProps['contentStyle'];
  /** What the menu of each of them does for "Remove block", where a block doesn't go alone. */
  readonly onDeleteBlock?: () => void;
}

/**
 * What the blocks of one list have in common. The list finds it out once for all of them, and it
 * stays the identical record until something in it changes.
 */
export interface Surroundings extends BlockListLook {
  readonly marginHorizontal: number;
  readonly marginVertical: number;
  /** The width that a row can have; absent in lists that measure nothing. */
  readonly rowRoom?: number;
  readonly isStackedHorizontally: boolean;
  readonly parentBlockName?: string;
  readonly parentBlockAlignment?: string;
  readonly isParentSelected: boolean;
  /** No blocks may be added. */
  readonly isLocked: boolean;
  readonly isSelectionEnabled: boolean;
  readonly parentLayout: BlockLayout;
  readonly window: WindowSize;
  readonly getBlockStyle: GetBlockStyle;
}

const BlockWidthContext = createContext<number | undefined>(undefined);

/** Tells the lists inside a block how wide it is, so that they can draw before they are measured. */
export const BlockWidthProvider = BlockWidthContext.Provider;

/** The width of the block around a list; for the post's list, that of the screen. */
export function useEnclosingBlockWidth(): number {
  const { width } = useWindowDimensions();
  return useContext(BlockWidthContext) ?? width;
}

const margin = 16;

export function useSurroundings({
  rootClientId,
  marginHorizontal = margin,
  marginVertical = margin,
  parentWidth,
  contentResizeMode,
  contentStyle,
  onDeleteBlock,
  rowRoom,
  isStackedHorizontally,
}: BlockListLook & Pick<Surroundings, 'rowRoom' | 'isStackedHorizontally'>): Surroundings {
  const found = useSelect(
    (select) => {
      const canvas = select(blockEditorStore);
      return {
        parentBlockName: (rootClientId && canvas.getBlockName(rootClientId)) || undefined,
        parentBlockAlignment: rootClientId && canvas.getBlockAttributes(rootClientId)?.align,
        isParentSelected: Boolean(rootClientId && canvas.isBlockSelected(rootClientId)),
        isLocked: Boolean(canvas.getTemplateLock(rootClientId)),
        isSelectionEnabled: canvas.isSelectionEnabled(),
      };
    },
    [rootClientId],
  );
  const { width, height } = useWindowDimensions();
  const window = useMemo(() => ({ width, height }), [width, height]);
  const surroundings = {
    rootClientId,
    marginHorizontal,
    marginVertical,
    parentWidth,
    contentResizeMode,
    contentStyle,
    onDeleteBlock,
    rowRoom,
    isStackedHorizontally,
    ...found,
    parentLayout: useLayout(),
    window,
    getBlockStyle: useBlockStyles(),
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: always the same fields, in the same order
  return useMemo(() => surroundings, Object.values(surroundings));
}
