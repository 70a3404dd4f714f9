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

/** Those that people choose; the service alone can tell the others. */
const settings = sharedFields.filter(([field]) => field !== 'post_id' && field !== 'duration');

export const settingFields: readonly (keyof VideoItem)[] = settings.map(([field]) => field);

/** What a change of a block says of its video. */
export const getChoices = (changes: Partial<Attributes>): VideoItem =>
  Object.fromEntries(
    settings.flatMap(([field, name]) => (name in changes ? [[field, changes[name]]] : [])),
  );

/** A video with other settings. Who may watch it in effect follows from its level of privacy. */
export function withSettings(video: VideoItem | undefined, chosen: VideoItem = {}): VideoItem {
  const changed = { ...video, ...chosen };
  if (chosen.privacy_setting === undefined) return changed;
  const level = VIDEO_PRIVACY_LEVELS[chosen.privacy_setting];
  const isPrivate =
    level === 'site-default' ? changed.private_enabled_for_site : level === 'private';
  return { ...changed, is_private: isPrivate };
}

/** Who may watch a video, as far as the text of a post counts: it makes nothing public. */
export const getStoredLevel = ({ isPrivate }: Attributes): VideoItem =>
  isPrivate ? withSettings({}, { privacy_setting: VIDEO_PRIVACY_LEVELS.indexOf('private') }) : {};

/** What the text of a post tells of a film, for the one that takes its place. */
export function getStoredSettings(attributes: Attributes): VideoItem {
  // Blocks have this since their first film.
  if (attributes.isPrivate === undefined) return {};
  const { privacy_setting, is_private, ...others } = getChoices(attributes);
  return { ...others, ...getStoredLevel(attributes) };
}

/** What a block has to take over, so that it says the same as its video. */
export const getNews = (video: VideoItem, attributes: Attributes): Partial<Attributes> =>
  Object.fromEntries(
    sharedFields.flatMap(([field, name]) =>
      video[field] === undefined || video[field] === attributes[name] ? [] : [[name, video[field]]],
    ),
  );

/** The settings that the service has to hear of, where it knows the video as `known`. */
export const getUnsent = (video: VideoItem, known: VideoItem): VideoItem =>
  Object.fromEntries(
    settingFields.flatMap((field) =>
      video[field] === undefined || video[field] === known[field] ? [] : [[field, video[field]]],
    ),
  );

/** Whether these settings may show somebody a film that was private. */
export const mayReveal = ({ privacy_setting: level }: VideoItem): boolean =>
  level !== undefined && VIDEO_PRIVACY_LEVELS[level] !== 'private';

/** Whether the player looks or plays otherwise after these changes. */
export const changesPlayer = (sent: VideoItem): boolean =>
  (['title', 'privacy_setting', 'is_private', 'allow_download', 'display_embed'] as const).some(
    (field) => field in sent,
  );
