import { isEmptyObject } from 'es-toolkit';
import type { Attributes } from '@/content';
import { blockEditorStore } from '@/document';
import { coreStore } from '@/entities';
import type { Registry } from '@/platform';
import { metadata, type ReelcasterVideoAttributes } from '../saved-form';
import { getChoices, getNews, getStoredLevel, settingFields, withSettings } from '../sync';
import type { VideoItem } from '../video-service';

/**
 * A hosted video is a record like the site's others: as the service has told of it, with the edits of
 * those who have chosen something in its settings. Its blocks only repeat that. So what the text of a
 * post says is no choice, and a choice outlives the block in which it was made.
 */
const entity = ['root', 'hostedVideo'] as const;

const entityConfig = {
  kind: entity[0],
  name: entity[1],
  key: 'guid',
  baseURL: '/rest/v1.1/videos',
  // The service is asked and told in `video-exchange.ts`.
  __experimentalNoFetch: true,
  // A choice is no step of undo by itself: it goes with the one of its block.
  transientEdits: Object.fromEntries(settingFields.map((field) => [field, true as const])),
};

export const addVideoRecords = ({ dispatch }: Registry) =>
  dispatch(coreStore).addEntities([entityConfig]);

type Reader = Pick<Registry, 'select'>;

/** What the service has told of a video; nothing until it answers. */
export const getToldVideo = ({ select }: Reader, guid: string): VideoItem | undefined =>
  select(coreStore).__experimentalGetEntityRecordNoResolver(...entity, guid);

/** What is known of a video, with what people have chosen for it. */
export const getVideo = (reader: Reader, guid = ''): VideoItem =>
  withSettings(
    getToldVideo(reader, guid),
    reader.select(coreStore).getEntityRecordEdits(...entity, guid),
  );

/** A block of a hosted video. */
interface VideoBlock {
  readonly clientId: string;
  readonly attributes: ReelcasterVideoAttributes;
}

export function getVideoBlocks({ select }: Reader): readonly VideoBlock[] {
  const { __experimentalGetGlobalBlocksByName, getBlockAttributes } = select(blockEditorStore);
  return __experimentalGetGlobalBlocksByName(metadata.name).map((clientId) => ({
    clientId,
    attributes: getBlockAttributes(clientId) as ReelcasterVideoAttributes,
  }));
}

/** A post may have a video several times. */
export const findBlocks = (reader: Reader, guid: string): readonly VideoBlock[] =>
  getVideoBlocks(reader).filter(({ attributes }) => attributes.guid === guid);

/** Nobody has done it: it is no step of undo, and a post that was only looked at stays as it is. */
export function updateBlocks(registry: Registry, guid: string): void {
  const video = getVideo(registry, guid);
  const changes: Record<string, Attributes> = {};
  for (const { clientId, attributes } of findBlocks(registry, guid)) {
    const news = getNews(video, attributes);
    if (!isEmptyObject(news)) changes[clientId] = news;
  }
  const clientIds = Object.keys(changes);
  const { changeUnasked, updateBlockAttributes } = registry.dispatch(blockEditorStore);
  if (clientIds.length) changeUnasked(() => updateBlockAttributes(clientIds, changes, true));
}

export function receiveVideo(registry: Registry, guid: string, item: VideoItem): void {
  registry.dispatch(coreStore).receiveEntityRecords(...entity, { ...item, guid });
  updateBlocks(registry, guid);
}

/** Gives a video settings of another one. No undo takes them back. */
export const presetVideo = ({ dispatch }: Registry, guid: string, settings: VideoItem): void =>
  dispatch(coreStore).editEntityRecord(...entity, guid, settings, { undoIgnore: true });

/** Changes a block as somebody has chosen in its settings, and with it the video. */
export function changeSettings(
  registry: Registry,
  clientId: string,
  changes: Partial<ReelcasterVideoAttributes>,
): void {
  const getAttributes = () =>
    registry.select(blockEditorStore).getBlockAttributes(clientId) as ReelcasterVideoAttributes;
  const before = getAttributes();
  const { guid = '' } = before;
  // Where the service hasn't told of the video, taking a level back leads to what the block says.
  if ('privacySetting' in changes && getVideo(registry, guid).privacy_setting === undefined)
    presetVideo(registry, guid, getStoredLevel(before));
  registry.dispatch(blockEditorStore).updateBlockAttributes(clientId, changes);
  // The post's text may have said the same before the service has answered. Then there is no new step
  // of undo, and the choice mustn't go with an older one.
  const undoIgnore = getAttributes() === before;
  const { editEntityRecord } = registry.dispatch(coreStore);
  editEntityRecord(...entity, guid, getChoices(changes), { undoIgnore });
}
