import type { BlockLayout, BlockStyleSettings } from '@/styles';

/** A layout as its container hands it to the blocks inside. */
export interface ParentLayout extends BlockLayout {
  /** What the container's type has without a choice. */
  readonly default?: BlockLayout;
  /** Whether the blocks inside may choose how much room they take. */
  readonly allowSizingOnChildren?: boolean;
}

/** What a person can set, by the names of the default controls. */
export function getOfferedDimensions(settings: BlockStyleSettings) {
  const { layout, spacing, dimensions, parentLayout } = settings;
  const parent = (parentLayout ?? {}) as ParentLayout;
  const isInFlex = parent.type === 'flex' || parent.default?.type === 'flex';
  return {
    contentSize: Boolean(layout?.contentSize),
    wideSize: Boolean(layout?.wideSize),
    padding: Boolean(spacing?.padding),
    margin: Boolean(spacing?.margin),
    blockGap: Boolean(spacing?.blockGap),
    minHeight: Boolean(dimensions?.minHeight),
    childLayout: Boolean(layout && isInFlex && parent.allowSizingOnChildren),
  };
}

export const useHasDimensionsPanel = (settings: BlockStyleSettings): boolean =>
  Object.values(getOfferedDimensions(settings)).includes(true);
