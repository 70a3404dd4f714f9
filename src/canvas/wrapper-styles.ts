import { useMemo } from 'react';
import { type FlexStyle, StyleSheet, useWindowDimensions } from 'react-native';
import { alignmentHelpers, getWideWidth, type WindowSize } from './alignment/alignment';

const { isFullWidth, isWideWidth, isWider, isContainerRelated } = alignmentHelpers;

export interface WrapperOptions {
  readonly align?: string;
  readonly blockName?: string;
  /** "stretch": the row takes its share of the line. */
  readonly contentResizeMode?: string;
  /** What its container gives the block, where that says so. */
  readonly givenWidth?: number;
  /** The block lies in a container. */
  readonly hasParents?: boolean;
  /** Several blocks stand in a line, each as wide as it needs to be. */
  readonly isStackedHorizontally?: boolean;
  readonly marginHorizontal?: number;
  readonly parentBlockAlignment?: string;
  readonly parentBlockName?: string;
  /** Lays the content out from the bottom up. */
  readonly reversed?: boolean;
  /** The width that the row can have. */
  readonly rowRoom?: number;
}

interface WrapperStyles {
  /** For the row. */
  readonly styles: [base: FlexStyle, alignment: FlexStyle];
  /** How wide the row will be, as far as that can be told before it is laid out. */
  readonly expectedWidth: number;
  /** It shares a line with others, and may turn out narrower. */
  readonly isInLine: boolean;
  /** The margin of the block in it. */
  readonly marginHorizontal: number | undefined;
  /** How far the block stands from each side of the row: its margin, and the row's padding. */
  readonly inset: number;
}

const readable: FlexStyle = { width: '100%', maxWidth: 580 };
const bases = StyleSheet.create({
  inLine: { maxWidth: '100%' },
  stretched: { flex: 1 },
  fromBottom: { ...readable, flexDirection: 'column-reverse' },
  centered: { ...readable, marginHorizontal: 'auto' },
});

function getBase(options: WrapperOptions): FlexStyle {
  const { contentResizeMode, isStackedHorizontally, reversed, givenWidth } = options;
  if (contentResizeMode === 'stretch') {
    const { marginHorizontal = 0 } = options;
    return isStackedHorizontally && givenWidth
      ? { width: givenWidth + 2 * marginHorizontal }
      : bases.stretched;
  }
  if (isStackedHorizontally) return bases.inLine;
  return reversed ? bases.fromBottom : bases.centered;
}

const anyWidth: FlexStyle = { maxWidth: '100%' };
const indented: FlexStyle = { paddingHorizontal: 16 };
const unaligned: FlexStyle = {};

function getAlignment(options: WrapperOptions, window: WindowSize): FlexStyle {
  const { align, hasParents, blockName = '', parentBlockName = '' } = options;
  if (isFullWidth(align)) return anyWidth;
  if (isWideWidth(align)) return { maxWidth: getWideWidth(window, 1) };
  const isOuterContainer =
    !align && hasParents && isContainerRelated(blockName) && !isContainerRelated(parentBlockName);
  return isOuterContainer ? indented : unaligned;
}

function getMargin(options: WrapperOptions, window: WindowSize): number | undefined {
  const { align, hasParents, marginHorizontal, blockName = '' } = options;
  // At the top level such a block reaches the edges of the screen.
  if (isFullWidth(align)) return hasParents ? marginHorizontal : 0;
  const isInNarrowFullBlock =
    !isWideWidth(align) &&
    isFullWidth(options.parentBlockAlignment) &&
    !isWider(window.width, 'mobile') &&
    !isContainerRelated(blockName);
  return isInNarrowFullBlock && marginHorizontal ? 2 * marginHorizontal : marginHorizontal;
}

/** How wide a block's row is, and how far the block stands from its sides. */
export function getWrapperStyles(options: WrapperOptions, window: WindowSize): WrapperStyles {
  const styles: WrapperStyles['styles'] = [getBase(options), getAlignment(options, window)];
  const { width, maxWidth, paddingHorizontal = 0 } = StyleSheet.flatten(styles);
  const marginHorizontal = getMargin(options, window);
  // The others are shares of the room.
  const limits = [options.rowRoom, width, maxWidth].filter((limit) => typeof limit === 'number');
  return {
    styles,
    expectedWidth: Math.min(...limits),
    isInLine: options.isStackedHorizontally === true && width === undefined,
    marginHorizontal,
    inset: (marginHorizontal ?? 0) + Number(paddingHorizontal),
  };
}

/**
 * The styles of a row outside the list of blocks, and the margin of what stands in it. Without
 * options they are those of a text, such as the title.
 */
export function useEditorWrapperStyles(options: WrapperOptions = {}) {
  const { width, height } = useWindowDimensions();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the options may be written anew each time
  return useMemo(() => {
    const { styles, marginHorizontal } = getWrapperStyles(options, { width, height });
    return [styles, marginHorizontal] as const;
  }, [width, height, ...optionNames.map((name) => options[name])]);
}

const optionNames: readonly (keyof WrapperOptions)[] = [
  'align',
  'blockName',
  'contentResizeMode',
  'givenWidth',
  'hasParents',
  'isStackedHorizontally',
  'marginHorizontal',
  'parentBlockAlignment',
  'parentBlockName',
  'reversed',
];
