import { isOnPhone } from '@/blocks';
import { getBlockType } from '@/content';
import { blockEditorStore } from '@/document';
import { coreStore } from '@/entities';
import { isShallowEqualObjects, type Registry } from '@/platform';
import { keepShowing } from './picture/natural-size';

/**
 * To be called when a block has got files of the site: what the site knows of them, such as their
 * sizes, may change the block once more. That belongs to the same step of undo.
 */
export async function describeFiles(registry: Registry, clientId: string): Promise<void> {
  const { getBlockName, getBlockAttributes, getBlockRootClientId } =
    registry.select(blockEditorStore);
  const getFiles = (id = '') => getBlockType(getBlockName(id) ?? '')?.files;
  const files = getFiles(clientId);
  const attributes = getBlockAttributes(clientId);
  if (!files?.describe || !attributes) return;
  for (const listed of files.list(attributes)) {
    const { id, url } = listed;
    if (!id || isOnPhone(url) || files.isDescribed?.(listed)) continue;
    const record = await registry
      .resolveSelect(coreStore)
      .getMedia(Number(id))
      .catch(() => undefined);
    const current = getBlockAttributes(clientId);
    const isThere =
      current && files.list(current).some((file) => file.id === id && file.url === url);
    if (!record || !isThere) continue;
    const container = getBlockRootClientId(clientId) ?? '';
    const around = getBlockAttributes(container) ?? {};
    const changes =
      getFiles(container)?.describeInner?.(record, current, around) ??
      files.describe(record, current);
    if (isShallowEqualObjects(current, { ...current, ...changes })) continue;
    keepShowing({ name: getBlockName(clientId)!, attributes: current }, changes);
    const canvas = registry.dispatch(blockEditorStore);
    canvas.continueStep(() => canvas.updateBlockAttributes(clientId, changes));
  }
}
