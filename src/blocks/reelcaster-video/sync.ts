import { getFormer } from './film';
import type { ReelcasterVideoAttributes } from './saved-form';
import { VIDEO_PRIVACY_LEVELS, type VideoItem } from './video-service';

type Attributes = ReelcasterVideoAttributes;

/** What service and block both keep of a video, under the name that each has for it. */
const sharedFields = [
  ['post_id', 'id'],
  ['title', 'title'],
  ['description', 'description'],
  ['privacy_setting', 'privacySetting'],
  ['rating', 'rating'],
  ['allow_download', 'allowDownload'],
  ['display_embed', 'displayEmbed'],
  ['is_private', 'isPrivate'],
  ['duration', 'duration'],
] as const satisfies readonly (readonly [keyof VideoItem, keyof Attributes])[];

/** Fields that the service alone can tell. */
const isGiven = (field: keyof VideoItem): boolean => field === 'post_id' || field === 'duration';

/** Whether a block has taken over what the service says of its video. A new one has none of these. */
export const isInStep = ({ arrival, isPrivate, rating, duration }: Attributes): boolean =>
  !arrival && [isPrivate, rating, duration].some((value) => value !== undefined);

/**
 * What a block takes over from the service. `before` is what it held when the service was asked:
 * whatever somebody has changed since then stays, and goes to the service later.
 */
export function getNews(
  item: VideoItem,
  attributes: Attributes,
  before: Attributes | undefined,
): Partial<Attributes> {
  // The settings of a film go over to the one that is uploaded in its place. And a block that comes
  // later may be a copy, or read anew from the post's text, with changes that nobody has sent yet.
  const isOwn = getFormer(attributes.arrival) || (!before && isInStep(attributes));
  const common: Partial<Attributes> = isOwn ? {} : (before ?? attributes);
  const news = sharedFields.flatMap(([field, name]) => {
    const own = attributes[name];
    const isChanged = !isGiven(field) && own !== undefined && own !== common[name];
    const isNew = item[field] !== undefined && item[field] !== own;
    return isNew && !isChanged ? [[name, item[field]]] : [];
  });
  return Object.fromEntries(attributes.arrival ? [...news, ['arrival', undefined]] : news);
}

/**
 * What the service has to hear of a block. Where it has told nothing, that is what somebody has changed
 * since it was first asked, when the block held `before`: the rest may be no more than the type's defaults,
 * by which a public video would become private. It hears nothing of a film that has just come, whose id and
 * settings may still be those of another.
 */
export function getUnsent(
  item: VideoItem | undefined,
  attributes: Attributes,
  before: Attributes | undefined,
): VideoItem {
  if (item ? !isInStep(attributes) : attributes.arrival || !before) return {};
  return Object.fromEntries(
    sharedFields.flatMap(([field, name]) => {
      const own = attributes[name];
      const isKnown = isGiven(field) || own === (item ? item[field] : before![name]);
      return own === undefined || isKnown ? [] : [[field, own]];
    }),
  );
}

/** What the service knows of a video after it was told of changes. */
export function withSent(item: VideoItem | undefined, sent: VideoItem): VideoItem {
  const told = { ...item, ...sent };
  if (sent.privacy_setting === undefined) return told;
  const level = VIDEO_PRIVACY_LEVELS[sent.privacy_setting];
  const isPrivate = level === 'site-default' ? told.private_enabled_for_site : level === 'private';
  return { ...told, is_private: isPrivate };
}

/** Whether the player looks or plays otherwise after these changes. */
export const changesPlayer = (sent: VideoItem): boolean =>
  (['title', 'privacy_setting', 'is_private', 'allow_download', 'display_embed'] as const).some(
    (field) => field in sent,
  );
