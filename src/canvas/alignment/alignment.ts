import { getBlockType } from '@/content';
import { WIDE_ALIGNMENTS } from '@/styles';

export { WIDE_ALIGNMENTS };

/** Widths at which a layout changes. */
export const ALIGNMENT_BREAKPOINTS = {
  wide: 1024,
  large: 820,
  medium: 768,
  small: 680,
  mobile: 480,
} as const;

export interface WindowSize {
  readonly width: number;
  readonly height: number;
}

/** How wide "wide" content may be. A window counts as low that is `ratio` times as wide as high. */
export function getWideWidth({ width, height }: WindowSize, ratio: number): number {
  const { large, medium, small, wide } = ALIGNMENT_BREAKPOINTS;
  if (width >= ratio * height && width < large) return 662;
  if (width <= small) return width;
  return width >= medium && width < wide ? 770 : 1054;
}

/** Whether a block reaches the edges of the screen. Blocks are measured in whole points, a window isn't. */
export const fillsWindow = (blockWidth: number, window: WindowSize): boolean =>
  blockWidth >= Math.floor(window.width);

const { alignments, notInnerContainers } = WIDE_ALIGNMENTS;

function supportsFullWidth(blockName: string): boolean {
  const align = getBlockType(blockName)?.supports?.align;
  return Array.isArray(align) && align.includes(alignments.full);
}

export const alignmentHelpers = {
  isFullWidth: (align: unknown): boolean => align === alignments.full,
  isWideWidth: (align: unknown): boolean => align === alignments.wide,
  isWider: (width: number, breakpoint: keyof typeof ALIGNMENT_BREAKPOINTS): boolean =>
    width > ALIGNMENT_BREAKPOINTS[breakpoint],
  /** Whether the block can be a container that reaches the screen's edges, or stands in one. */
  isContainerRelated: (blockName: string): boolean =>
    !(notInnerContainers as readonly string[]).includes(blockName) &&
    [blockName, ...(getBlockType(blockName)?.parent ?? [])].some(supportsFullWidth),
};
