import { type ComponentType, type ReactNode, useLayoutEffect, useState } from 'react';
import { type BlockEditorSettings, blockEditorStore } from '@/document';
import { useDispatch } from '@/platform';
import { BlockRefsProvider } from './block-refs';
import type { BlocksOwner } from './block-value-sync';
import { useBlockValueSync } from './use-block-value-sync';
import { withRegistryProvider } from './with-registry-provider';

export interface BlockEditorProviderProps extends BlocksOwner {
  readonly settings?: BlockEditorSettings;
  /** False: the blocks go into the block editor store around; true when absent. */
  readonly useSubRegistry?: boolean;
  readonly children?: ReactNode;
}

function Provider(props: BlockEditorProviderProps) {
  const { settings, children } = props;
  const { updateSettings } = useDispatch(blockEditorStore);
  const [isFilled, setFilled] = useState(false);
  useBlockValueSync(props);
  useLayoutEffect(() => {
    if (settings) updateSettings(settings);
  }, [updateSettings, settings]);
  // Nothing below ever sees the store without its blocks and settings.
  useLayoutEffect(() => setFilled(true), []);
  return <BlockRefsProvider>{isFilled && children}</BlockRefsProvider>;
}

/** Sets up a block editor for the views below it, around blocks that somebody else holds. */
export const BlockEditorProvider: ComponentType<BlockEditorProviderProps> =
  withRegistryProvider()(Provider);
