import { useEffect, useEffectEvent, useState } from 'react';
import { coreStore } from '@/entities';
import { VIDEO_ASPECT_RATIO } from '@/media';
import { useSelect } from '@/platform';
import { usePreview } from '../../../embed/edit/use-preview';

/**
 * What the site has to show of a video: the HTML of its player, and its shape. The site is asked when
 * the player is near the screen; what it has told before is known at once.
 */
export function usePlayerPreview(url: string | undefined, isNear: boolean) {
  const isKnown = useSelect(
    (select) => select(coreStore).hasFinishedResolution('getEmbedPreview', [url]),
    [url],
  );
  const { preview, isFetching, retry } = usePreview(isNear || isKnown ? url : undefined);
  // When a setting changes, the player stays until there is another one.
  const [last, setLast] = useState({ preview, page: 0 });
  if (preview?.html && preview !== last.preview) {
    const isNew = last.preview?.html && last.preview.html !== preview.html;
    setLast({ preview, page: last.page + (isNew ? 1 : 0) });
  }
  const { html, width, height } = last.preview ?? {};
  const ratio = Number(width) / Number(height);
  return {
    html: html || undefined,
    /** Counts the pages that the player has had. */
    page: last.page,
    isFailed: Boolean(url) && isNear && !isFetching && !html,
    isFetching,
    hasHeight: Number(height) > 0,
    aspectRatio: ratio > 0 && ratio < Infinity ? ratio : VIDEO_ASPECT_RATIO,
    retry,
  };
}

const pause = 1000;
const mostTries = 11;

/**
 * The service may know a film before it knows how high that is. Asks the site again until it does, and
 * gives whether that is still to come.
 */
export function useMissingHeight(
  { hasHeight, isFetching, retry }: ReturnType<typeof usePlayerPreview>,
  isLoaded: boolean,
): boolean {
  const [tries, setTries] = useState(0);
  const isMissing = isLoaded && !hasHeight && tries < mostTries;
  const askAgain = useEffectEvent(retry);
  useEffect(() => {
    if (!isMissing || isFetching) return;
    const timer = setTimeout(() => {
      askAgain();
      setTries(tries + 1);
    }, pause);
    return () => clearTimeout(timer);
  }, [isMissing, isFetching, tries]);
  return isMissing;
}
