import { registerLayoutGrid, removeLayoutGrid } from '@/blocks';
import { blockViews } from '@/blocks/edit';
import { blockEditorStore } from '@/document';
import { addAction, addFilter, select } from '@/platform';
import type { BlockEditorProps } from '@/screen';

function offerGrid({ capabilities }: BlockEditorProps): void {
  if (capabilities?.layoutGridBlock && !capabilities.onlyCoreBlocks) registerLayoutGrid(blockViews);
  else removeLayoutGrid();
}

/** A host that wants the core's blocks alone promises nothing about the grid. */
const getDetail = (detail: string | null, blockName: string): string | null => {
  const { capabilities } = select(blockEditorStore).getSettings();
  return capabilities?.onlyCoreBlocks === true && blockName === 'vantrel/layout-grid'
    ? null
    : detail;
};

/** Runs at every start; only the first one adds. */
export function addLayoutGridHooks(): void {
  addAction('native.render', 'folianter-mobile-block-experiments', offerGrid);
  addFilter('native.missing_block_detail', 'native/missing_block', getDetail);
}
