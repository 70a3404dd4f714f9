import type { ViewStyle } from 'react-native';
import type { Attributes, Block } from '@/content';
import type { BlockContextValue, InitialPosition, InsertionMeta } from '@/document';
import type { BlockLayout } from '@/styles';
import type { MergedGlobalStyles } from '@/styles/phone';

/**
 * What the canvas gives the view of a block. `Own` is what blocks of its type keep, a record that
 * the type exports: `EditProps<HeadingAttributes>`.
 */
export interface EditProps<Own = Attributes> {
  readonly name: string;
  readonly clientId: string;
  readonly attributes: Own;
  /** This very block is selected, not one inside it. */
  readonly isSelected: boolean;
  readonly isSelectionEnabled: boolean;

  /** In points, without its margins. */
  readonly blockWidth: number;
  /** The container's width, as that says. */
  readonly parentWidth?: number;
  /** The `align` attribute of the container. */
  readonly parentBlockAlignment?: string;
  /** What the container's view wants its blocks to look like, by client id. */
  readonly contentStyle?: Readonly<Record<string, ViewStyle>>;
  /** The look that the theme, the containers and the block's own attributes add up to. */
  readonly style: MergedGlobalStyles;
  /** What the type and its supports give the block's outermost view. */
  readonly wrapperProps: Readonly<Record<string, any>>;
  /** What the blocks around tell of themselves, as far as the type asks for it in `usesContext`. */
  readonly context: BlockContextValue;
  readonly __unstableParentLayout?: BlockLayout;

  /** Lays these over the attributes, in every selected block when this is one of several. */
  setAttributes(changes: Partial<Own>): void;
  /** Selects the block, or one around it: each tap goes one level deeper. */
  onFocus(): void;
  /** To be called when a text of the block loses the focus. The canvas itself gives none. */
  readonly onBlur?: () => void;
  toggleSelection(isEnabled: boolean): void;
  /** Absent when the container is locked. */
  readonly insertBlocksAfter?: (blocks: readonly Block[]) => void;

  // The others are absent when the block has to stay.
  /** Joins the block with the next one, or else with the one before. */
  readonly mergeBlocks?: (isForward: boolean) => void;
  readonly onReplace?: (
    blocks: readonly Block[],
    indexToSelect?: number,
    initialPosition?: InitialPosition,
    meta?: InsertionMeta,
  ) => void;
  readonly onRemove?: () => void;
}
