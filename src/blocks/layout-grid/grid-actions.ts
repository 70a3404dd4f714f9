import type { Attributes } from '@/content';
import { blockEditorStore } from '@/document';
import type { Registry } from '@/platform';
import { removeGridClasses } from './class-names';
import { changeColumnCount } from './column-count';

/** Gives a grid another number of columns, and the attributes that go with it: one step of undo. */
export function setColumnCount(
  registry: Registry,
  clientId: string,
  count: number,
  attributes: Attributes,
): void {
  const { replaceInnerBlocks, updateBlockAttributes } = registry.dispatch(blockEditorStore);
  const { getBlocks, getBlockAttributes } = registry.select(blockEditorStore);
  const className = removeGridClasses(getBlockAttributes(clientId)?.className);
  registry.batch(() => {
    updateBlockAttributes(clientId, { ...attributes, className });
    replaceInnerBlocks(clientId, changeColumnCount(getBlocks(clientId), count));
  });
}

/** Aligns a grid together with its columns. */
export function alignGrid(
  registry: Registry,
  clientId: string,
  verticalAlignment: string | undefined,
): void {
  const columns = registry.select(blockEditorStore).getBlockOrder(clientId);
  registry
    .dispatch(blockEditorStore)
    .updateBlockAttributes([clientId, ...columns], { verticalAlignment });
}
