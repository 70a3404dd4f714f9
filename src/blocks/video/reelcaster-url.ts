import type { Attributes } from '@/content';
import { addQueryArgs } from '@/platform';

/** Host of the hosting service's player for public videos. */
export const REELCASTER_PLAYER_HOST = 'reelcaster.example';

export interface ReelcasterPlayerOptions {
  readonly autoplay?: boolean;
  readonly controls?: boolean;
  readonly loop?: boolean;
  readonly muted?: boolean;
  readonly playsinline?: boolean;
  readonly poster?: string;
  readonly preload?: string;
  readonly seekbarColor?: string;
  readonly seekbarPlayedColor?: string;
  readonly seekbarLoadingColor?: string;
  readonly useAverageColor?: boolean;
}

/** The address of a hosted video's player. Posts hold it, so the order of the query counts. */
export function getReelcasterUrl(
  guid: string | undefined,
  options: ReelcasterPlayerOptions,
): string | null {
  if (!guid) return null;
  return addQueryArgs(`https://${REELCASTER_PLAYER_HOST}/v/${guid}`, {
    resizeToParent: true,
    cover: true,
    ...(options.autoplay && { autoPlay: true }),
    ...(!options.controls && { controls: false }),
    ...(options.loop && { loop: true }),
    ...(options.muted && { muted: true, persistVolume: false }),
    ...(options.playsinline && { playsinline: true }),
    ...(options.poster && { posterUrl: options.poster }),
    ...(options.preload && { preloadContent: options.preload }),
    ...(options.seekbarColor && { sbc: options.seekbarColor }),
    ...(options.seekbarPlayedColor && { sbpc: options.seekbarPlayedColor }),
    ...(options.seekbarLoadingColor && { sblc: options.seekbarLoadingColor }),
    ...(options.useAverageColor && { useAverageColor: true }),
  });
}

/**
 * Whether the video is a file. One of the hosting service has no address that another type of block
 * could show.
 */
export const isFile = ({ guid }: Attributes): boolean => !guid;
