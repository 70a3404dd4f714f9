import { blockEditorStore } from '@/document';
import type { Registry } from '@/platform';

/** Aligns one column. From then on those of its grid stand each for itself. */
export function alignColumn(
  registry: Registry,
  clientId: string,
  verticalAlignment: string | undefined,
): void {
  const { updateBlockAttributes } = registry.dispatch(blockEditorStore);
  const grid = registry.select(blockEditorStore).getBlockRootClientId(clientId)!;
  registry.batch(() => {
    updateBlockAttributes(clientId, { verticalAlignment });
    updateBlockAttributes(grid, { verticalAlignment: null });
  });
}
