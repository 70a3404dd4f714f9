import { isBoolean, isNumber, isString } from 'es-toolkit';
import {
  addQueryArgs,
  apiFetch,
  decodeEntities,
  type FieldChecks,
  optional,
  readRecord,
} from '@/platform';
import { toGuidSegment } from '../shared/reelcaster-url';

/** Who may watch a video. The service and the posts know a level by its place here. */
export const VIDEO_PRIVACY_LEVELS = ['public', 'private', 'site-default'] as const;

/** What the service keeps of a video, under its own names. */
export interface VideoItem {
  readonly guid?: string;
  /** The video's id in the site's media library. */
  readonly post_id?: number;
  readonly title?: string;
  readonly description?: string;
  /** Absent or 0 as long as the service is still working on the film. */
  readonly duration?: number;
  readonly allow_download?: boolean;
  /** Whether the player offers to share the video. */
  readonly display_embed?: boolean;
  /** A place in `VIDEO_PRIVACY_LEVELS`. */
  readonly privacy_setting?: number;
  readonly rating?: string;
  /** Whether the video is private in effect, as the site's own setting may decide. */
  readonly is_private?: boolean;
  /** Whether that setting makes videos private. */
  readonly private_enabled_for_site?: boolean;
}

const isNumeric = (value: unknown) => isNumber(value) || (isString(value) && /^\d+$/.test(value));

const checks: FieldChecks<VideoItem> = {
  guid: optional(isString),
  post_id: optional(isNumber),
  title: optional(isString),
  description: optional(isString),
  duration: optional(isNumber),
  allow_download: optional(isBoolean),
  display_embed: optional(isBoolean),
  privacy_setting: optional(isNumeric),
  rating: optional(isString),
  is_private: optional(isBoolean),
  private_enabled_for_site: optional(isBoolean),
};

function readVideoItem(answer: unknown, guid: string): VideoItem {
  const item = readRecord(answer, checks);
  if (!item || (item.guid && item.guid !== guid)) throw new Error('No answer for this video.');
  const { title, description, privacy_setting: privacy, is_private: isPrivate } = item;
  return {
    ...item,
    title: decodeEntities(title),
    description: decodeEntities(description),
    privacy_setting: privacy === undefined ? undefined : Number(privacy),
    // By this blocks tell that they have heard of the video.
    is_private: isPrivate ?? VIDEO_PRIVACY_LEVELS[Number(privacy)] === 'private',
  };
}

/** The guid for a path. Posts may hold anything there, and requests have the person's rights. */
function segmentOf(guid: string): string {
  const segment = toGuidSegment(guid);
  if (!segment) throw new Error(`"${guid}" is no video.`);
  return segment;
}

/** What a token of the service allows. */
export const MEDIA_TOKEN_SCOPES = ['upload', 'playback', 'upload-jwt'] as const;

/** Gets the token without which a private video neither plays nor tells anything of itself. */
export async function getMediaToken(
  scope: string,
  { guid }: { readonly guid: string },
): Promise<{ readonly token: string | null }> {
  if (!MEDIA_TOKEN_SCOPES.some((known) => known === scope)) throw new Error('Invalid scope');
  if (scope !== 'playback') throw new Error(`"${scope}" scope is not supported.`);
  const path = `/qzhub/v2/media/reelcaster-playback-jwt/${segmentOf(guid)}`;
  const token = (await apiFetch({ path, method: 'POST', data: {} }))?.metadata_token;
  return { token: isString(token) && token ? token : null };
}

/** The service asks who watches rated videos for their date of birth: any adult's will do here. */
const birthDate = { birth_day: 1, birth_month: 1, birth_year: 1980 };
const birthDateMissing = 'Please supply the birthdate parameters.';

interface VideoRequest {
  readonly guid: string;
  readonly isPrivate?: boolean;
  readonly token?: string | null;
  /** Leaves out the date of birth. */
  readonly skipRatingControl?: boolean;
  /** How many attempts have failed already. */
  readonly retries?: number;
}

async function requestItem(request: VideoRequest): Promise<VideoItem> {
  const { guid, isPrivate, skipRatingControl } = request;
  const path = `/rest/v1.1/videos/${segmentOf(guid)}`;
  const token = request.token ?? (isPrivate && (await getMediaToken('playback', { guid })).token);
  const query = { ...(!skipRatingControl && birthDate), ...(token && { metadata_token: token }) };
  const answer = await apiFetch({ path: addQueryArgs(path, query) });
  // The service tells of some failures in an answer of its own.
  if (answer?.error) throw answer;
  return readVideoItem(answer, guid);
}

const mostAttempts = 3;

/**
 * Asks the service for a video. Where it wants a token, a fresh one or a date of birth, it is asked
 * again with that.
 */
export async function fetchVideoItem(request: VideoRequest): Promise<VideoItem> {
  try {
    return await requestItem(request);
  } catch (failure: any) {
    const retries = (request.retries ?? 0) + 1;
    const wantsToken = failure?.error === 'auth';
    const wantsBirthDate = failure?.message === birthDateMissing;
    if (retries >= mostAttempts || !(wantsToken || wantsBirthDate))
      throw failure?.message ?? failure;
    const { guid } = request;
    const skipRatingControl = wantsToken && request.skipRatingControl;
    return fetchVideoItem({ guid, isPrivate: true, skipRatingControl, retries });
  }
}

/**
 * Gives what writes changed fields of the video with this id in the site's media library. Without a network
 * that is tried again until the signal is aborted.
 */
export const bindMetaUpdate =
  (id: number) =>
  async (fields: VideoItem, signal?: AbortSignal): Promise<unknown> => {
    const data = { id, ...fields };
    const path = '/qzhub/v2/reelcaster/meta';
    const answer = await apiFetch({ path, method: 'POST', data, signal });
    if (answer?.data !== 200) throw answer;
    return answer;
  };
