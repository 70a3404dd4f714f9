import type { Attributes, Block } from '@/content';
import type { MergedGlobalStyles } from '@/styles/phone';

/** What the canvas hands to the view of a block, as far as the views here read it. */
export interface EditProps {
  readonly clientId: string;
  readonly attributes: Attributes;
  readonly setAttributes: (attributes: Attributes) => void;
  readonly isSelected: boolean;
  /** The look that the theme, the containers and the block's own attributes add up to. */
  readonly style: MergedGlobalStyles;
  /** The `align` attribute of the container. */
  readonly parentBlockAlignment?: string;

  /** Joins the block with the next one, or else with the one before. Absent when it has to stay. */
  readonly mergeBlocks?: (isForward: boolean) => void;
  /** Absent when the block has to stay. */
  readonly onReplace?: (
    blocks: readonly Block[],
    indexToSelect?: number,
    initialPosition?: 0 | -1,
  ) => void;
  /** Absent when the container is locked. */
  readonly insertBlocksAfter?: (blocks: readonly Block[]) => void;
}
