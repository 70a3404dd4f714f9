import { blockEditorStore } from '@/document';
import { setFeaturedImage } from '@/host-bridge';
import { isOnPhone } from '@/media';
import type { Registry } from '@/platform';

/** What the host knows as "no picture". */
export const MEDIA_ID_NO_FEATURED_IMAGE_SET = 0;

/**
 * To be called when another picture has taken the place of the featured one: makes it the featured
 * one as soon as the site has it, wherever the block is scrolled by then.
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
