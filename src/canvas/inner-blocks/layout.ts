import { createContext, useContext } from 'react';
import { blockEditorStore } from '@/document';
import { useSelect } from '@/platform';
import { type BlockLayout, getBlockAlignmentOptions } from '@/styles';

export const defaultLayout: BlockLayout = { type: 'default' };

const LayoutContext = createContext(defaultLayout);

/** Gives the blocks inside the layout of their container. */
export const LayoutProvider = LayoutContext.Provider;
export const useLayout = (): BlockLayout => useContext(LayoutContext);

/** The alignments that a block may take here, of those that it asks for. */
export function useBlockAlignmentOptions(controls?: readonly string[]) {
  const layout = useLayout();
  const settings = useSelect((select) => select(blockEditorStore).getSettings(), []);
  return getBlockAlignmentOptions(controls, layout, settings);
}
