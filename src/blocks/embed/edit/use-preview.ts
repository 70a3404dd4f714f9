import { coreStore, type EmbedPreview } from '@/entities';
import { useDispatch, useSelect } from '@/platform';
import { isValidPreview } from '../preview';

interface PreviewState {
  readonly isFetching: boolean;
  /** What can be embedded; absent until the site has answered, and when it has found nothing. */
  readonly preview?: EmbedPreview;
  /** The address that the preview is for. */
  readonly url?: string;
}

/** What the site finds at an address. */
export function usePreview(url: string | undefined) {
  const state = useSelect(
    (select): PreviewState => {
      const { getEmbedPreview, hasFinishedResolution, isPreviewEmbedFallback } = select(coreStore);
      /** What is known of an address. The first look has the site asked. */
      function look(url: string): PreviewState {
        const answer = getEmbedPreview(url);
        const isFetching = !hasFinishedResolution('getEmbedPreview', [url]);
        const isFound = !isFetching && isValidPreview(answer) && !isPreviewEmbedFallback(url);
        return { isFetching, preview: isFound ? answer : undefined, url };
      }
      if (!url) return { isFetching: false };
      const found = look(url);
      // Some providers know their pages only without the slash at the end.
      const isWorthAnother = isPreviewEmbedFallback(url) && url.endsWith('/') && !found.isFetching;
      return isWorthAnother ? look(url.slice(0, -1)) : found;
    },
    [url],
  );
  const { invalidateResolution } = useDispatch(coreStore);
  return {
    ...state,
    retry() {
      for (const address of new Set([url, state.url]))
        invalidateResolution('getEmbedPreview', [address]);
    },
  };
}
