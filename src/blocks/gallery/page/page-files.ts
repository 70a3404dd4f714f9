import { useEffect } from 'react';
import { getBlobByURL, isBlobURL } from '@/blocks';
import { getBlockType, type SiteFile } from '@/content';
import { blockEditorStore } from '@/document';
import { describeFiles } from '@/media';
import { createPostMemory, type Registry, useRegistry, useSelect } from '@/platform';

/** What the files that only this page has have become on the site; nothing while they are on their way. */
const sent = createPostMemory<string, SiteFile | undefined>();

function listPageFiles({ select }: Pick<Registry, 'select'>, clientId: string) {
  const { getBlockName, getBlockAttributes } = select(blockEditorStore);
  const attributes = getBlockAttributes(clientId);
  const files = getBlockType(getBlockName(clientId) ?? '')?.files;
  return (attributes && files?.list(attributes).filter(({ url }) => isBlobURL(url))) ?? [];
}

/** Writes those that have arrived into a block, which may have its former files again after an undo. */
function receive(registry: Registry, clientId: string): void {
  const { getBlockName, getBlockAttributes } = registry.select(blockEditorStore);
  const canvas = registry.dispatch(blockEditorStore);
  for (const file of listPageFiles(registry, clientId)) {
    const arrived = sent.get(file.url!);
    if (!arrived) continue;
    const { replace } = getBlockType(getBlockName(clientId)!)!.files!;
    const changes = replace(file, arrived, getBlockAttributes(clientId)!);
    canvas.continueStep(() => canvas.updateBlockAttributes(clientId, changes));
    describeFiles(registry, clientId);
  }
}

function sendPageFiles(registry: Registry, galleryId: string): void {
  const canvas = registry.select(blockEditorStore);
  // A picture may have left its gallery meanwhile.
  for (const clientId of canvas.getClientIdsWithDescendants()) receive(registry, clientId);
  const { mediaUpload } = canvas.getSettings();
  const addresses = [galleryId, ...canvas.getBlockOrder(galleryId)]
    .flatMap((clientId) => listPageFiles(registry, clientId).map(({ url }) => url!))
    .filter((url) => getBlobByURL(url) && !sent.has(url));
  if (!mediaUpload || !addresses.length) return;
  for (const address of addresses) sent.set(address, undefined);
  mediaUpload({
    filesList: addresses.map((address) => getBlobByURL(address)!),
    allowedTypes: ['image'],
    onFileChange(media) {
      for (const [index, { id, url }] of media.entries())
        if (id) sent.set(addresses[index], { id: Number(id), url });
      sendPageFiles(registry, galleryId);
    },
    // It is sent again with the next picture.
    onFailure: (index) => void sent.delete(addresses[index]),
  });
}

/** Puts pictures on the site that only this page has, such as dropped ones. */
export function usePageFiles(galleryId: string): void {
  const registry = useRegistry();
  const addresses = useSelect(
    (select) =>
      [galleryId, ...select(blockEditorStore).getBlockOrder(galleryId)]
        .flatMap((clientId) => listPageFiles({ select }, clientId).map(({ url }) => url))
        .join(),
    [galleryId],
  );
  useEffect(() => {
    if (addresses) sendPageFiles(registry, galleryId);
  }, [registry, galleryId, addresses]);
}
