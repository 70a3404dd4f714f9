import { isOnPhone } from '@/blocks';
import { blockEditorStore } from '@/document';
import { setFeaturedImage } from '@/host-bridge';
import type { Registry } from '@/platform';

/** The id by which the host means "no picture". */
export const MEDIA_ID_NO_FEATURED_IMAGE_SET = 0;

/**
 * Makes a picture the featured one as soon as the site has it, wherever the block is scrolled by
 * then. Called when it has taken the place of the featured one.
 */
export function keepFeatured(registry: Registry, clientId: string): void {
  const leave = registry.subscribe(look, blockEditorStore);
  function look() {
    const { id, url } = registry.select(blockEditorStore).getBlockAttributes(clientId) ?? {};
    if (id && isOnPhone(url)) return;
    leave();
    if (id) setFeaturedImage(id);
  }
  look();
}
