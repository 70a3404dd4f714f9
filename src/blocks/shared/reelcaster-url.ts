import { escapeRegExp } from 'es-toolkit';
import type { Attributes } from '@/content';
import { addQueryArgs, getQueryArgs, getQueryString, isURL } from '@/platform';

/** Host of the hosting service's player for public videos. */
export const REELCASTER_PLAYER_HOST = 'reelcaster.example';
export const PRIVATE_PLAYER_HOST = 'private.reelcaster.example';
/** For addresses that people send each other. */
const shortPlayerHost = 'reelc.example';
/** Serves the films themselves. */
const fileHost = 'files.reelcaster.example';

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

/** The value itself where it is the id that the service gives a video; else false. */
export const isReelcasterGuid = (value: unknown): string | false =>
  typeof value === 'string' && /^[a-z\d]{8}$/i.test(value) && value;

/**
 * A video's id as one segment of an address; nothing when there is none, or when it can't be one. Posts
 * may hold any text there, and it must not lead to another address.
 */
export function toGuidSegment(guid: string | undefined): string | undefined {
  if (!guid || /^\.\.?$/.test(guid)) return undefined;
  try {
    return encodeURIComponent(guid);
  } catch {
    // Half a character, as cut texts end in.
    return undefined;
  }
}

const getPlayerUrl = (segment: string): string => `https://${REELCASTER_PLAYER_HOST}/v/${segment}`;

/** The address of a hosted video's player. Posts hold it, so the order of the query counts. */
export function getReelcasterUrl(
  guid: string | undefined,
  options: ReelcasterPlayerOptions,
): string | null {
  const segment = toGuidSegment(guid);
  if (!segment) return null;
  return addQueryArgs(getPlayerUrl(segment), {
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

const either = (...hosts: readonly string[]) => `(?:${hosts.map(escapeRegExp).join('|')})`;

const playerHosts = [REELCASTER_PLAYER_HOST, PRIVATE_PLAYER_HOST];
const playerPattern = new RegExp(
  `^https?://(?:${either(shortPlayerHost, ...playerHosts)}/(?:v|embed)|${either(shortPlayerHost)})/[a-z\\d]{8}(?!\\w)`,
  'i',
);
const guidPattern = new RegExp(
  `^https?://${either(...playerHosts, fileHost)}(?:/v|/embed)?/([a-zA-Z\\d]{8})`,
);

/** Whether a text begins with the address of a player. */
export const isReelcasterUrl = (text: string): boolean => playerPattern.test(text);

/** The id of the video to which an address leads. */
export const pickGUIDFromUrl = (url: unknown): string | null =>
  (typeof url === 'string' && guidPattern.exec(url)?.[1]) || null;

/** The address and id of a video that somebody names by one of them; neither for any other text. */
export function buildReelcasterURL(
  value: unknown,
  options?: ReelcasterPlayerOptions,
): { readonly url?: string; readonly guid?: string } {
  const guid = isReelcasterGuid(value);
  if (guid) return { url: options ? getReelcasterUrl(guid, options)! : getPlayerUrl(guid), guid };
  const found = pickGUIDFromUrl(value);
  return found ? { url: value as string, guid: found } : {};
}

const switches = new Map([
  ['1', true],
  ['true', true],
  ['0', false],
  ['false', false],
]);
const readSwitch = (text: string): boolean | null => switches.get(text) ?? null;
const readText = (text: string): string => text;

/** What the query of a player's address says, with the attributes that it stands for. */
const playerQuery = [
  ['autoPlay', 'autoplay', readSwitch],
  ['cover', 'cover', readSwitch],
  ['controls', 'controls', readSwitch],
  ['hd', 'hd', readSwitch],
  ['loop', 'loop', readSwitch],
  ['muted', 'muted', readSwitch],
  ['persistVolume', 'persistVolume', readSwitch],
  ['playsinline', 'playsinline', readSwitch],
  ['posterUrl', 'poster', readText],
  ['preloadContent', 'preload', readText],
  ['sbc', 'seekbarColor', readText],
  ['sbpc', 'seekbarPlayedColor', readText],
  ['sblc', 'seekbarLoadingColor', readText],
  ['resizeToParent', 'resizeToParent', readSwitch],
  ['useAverageColor', 'useAverageColor', readSwitch],
] as const;

/** The attributes that an address of a player stands for; a switch with an odd value is null. */
export function pickVideoBlockAttributesFromUrl(url: string): Attributes {
  const pairs = isURL(url) ? (getQueryString(url)?.split('&') ?? []) : [];
  // Where a name stands twice, the last one would be read, but the first one counts.
  const query = getQueryArgs(`?${pairs.reverse().join('&')}`);
  return Object.fromEntries(
    playerQuery.flatMap(([name, attribute, read]) => {
      const value = query[name];
      return typeof value === 'string' ? [[attribute, read(value)]] : [];
    }),
  );
}
