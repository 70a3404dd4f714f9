import type { ComponentType } from 'react';
import type { BlockLayout } from '@/styles';
import { ConstrainedControls } from './constrained-controls';
import { FlexControls, FlexToolbar } from './flex-controls';
import { GridControls } from './grid-controls';

/** What a block type says of its layout under `supports`. */
export interface LayoutSupport {
  /** A person may choose another layout type. */
  readonly allowSwitching?: boolean;
  /** False hides the settings. */
  readonly allowEditing?: boolean;
  /** False hides the switch for the content's width. */
  readonly allowInheriting?: boolean;
  readonly allowJustification?: boolean;
  readonly allowOrientation?: boolean;
  readonly allowVerticalAlignment?: boolean;
  /** Holds while the block has no layout of its own. */
  readonly default?: BlockLayout;
}

export interface LayoutControlsProps {
  readonly layout?: BlockLayout;
  readonly onChange: (layout: BlockLayout) => void;
  readonly layoutBlockSupport: LayoutSupport;
}

interface LayoutControls {
  readonly inspectorControls?: ComponentType<LayoutControlsProps>;
  readonly toolBarControls?: ComponentType<LayoutControlsProps>;
}

/** The controls of each layout type; "default" has none. */
export const layoutControls: Readonly<Record<string, LayoutControls>> = {
  constrained: { inspectorControls: ConstrainedControls },
  flex: { inspectorControls: FlexControls, toolBarControls: FlexToolbar },
  grid: { inspectorControls: GridControls },
};
