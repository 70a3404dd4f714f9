import { delay } from 'es-toolkit';
import type { Attributes } from '@/content';
import { blockEditorStore } from '@/document';
import { coreStore } from '@/entities';
import { subscribePostSaveEvent } from '@/host-bridge';
import { type ActionsOf, createReduxStore, type Registry, register } from '@/platform';
import { closeWithPost } from '@/platform/device';
import { getPlayerAddress } from '../player-address';
import { metadata, type ReelcasterVideoAttributes } from '../saved-form';
import { changesPlayer, getNews, getUnsent, withSent } from '../sync';
import { bindMetaUpdate, fetchVideoItem, type VideoItem } from '../video-service';

/** Blocks with what they hold, by client id. */
type Blocks = ReadonlyMap<string, ReelcasterVideoAttributes>;

/** What is known of a video that somebody has seen in the post. */
interface Video {
  /** What the service last said; absent until it answers. */
  readonly item?: VideoItem;
  /** What the video's blocks held before it was first asked: what differs now is somebody's change. */
  readonly before: Blocks;
  readonly isAsked: boolean;
  /** The post was saved while it was asked. */
  readonly isSaved?: boolean;
}

type Videos = ReadonlyMap<string, Video>;

type VideosAction = ActionsOf<{
  SET_VIDEO: { readonly guid: string; readonly video: Video };
  FORGET_VIDEOS: object;
}>;

function reducer(videos: Videos = new Map(), action: VideosAction): Videos {
  if (action.type === 'FORGET_VIDEOS') return new Map();
  return action.type === 'SET_VIDEO' ? new Map(videos).set(action.guid, action.video) : videos;
}

/**
 * The hosted videos of the post that is open. A block far away has no view, and may be read anew from
 * the post's text; so what it has in common with the service stands here.
 */
export const videosStore = createReduxStore('core/hosted-videos', {
  reducer,
  actions: {
    setVideo: (guid: string, video: Video): VideosAction => ({ type: 'SET_VIDEO', guid, video }),
    forgetVideos: (): VideosAction => ({ type: 'FORGET_VIDEOS' }),
  },
  selectors: {
    getVideos: (videos: Videos): Videos => videos,
    getVideo: (videos: Videos, guid = ''): Video | undefined => videos.get(guid),
  },
});
register(videosStore);

/** The blocks that show a video: a post may have it several times. */
function findBlocks({ select }: Registry, guid: string): Blocks {
  const { __experimentalGetGlobalBlocksByName, getBlockAttributes } = select(blockEditorStore);
  const found = __experimentalGetGlobalBlocksByName(metadata.name)
    .map(
      (clientId) => [clientId, getBlockAttributes(clientId) as ReelcasterVideoAttributes] as const,
    )
    .filter(([, attributes]) => attributes.guid === guid);
  return new Map(found);
}

/** Nobody has done it: it is no step of undo, and a post that was only looked at stays as it is. */
function takeOver(registry: Registry, guid: string, item: VideoItem, before?: Blocks): void {
  const changes: Record<string, Attributes> = {};
  for (const [clientId, attributes] of findBlocks(registry, guid)) {
    const news = getNews(item, attributes, before?.get(clientId));
    if (Object.keys(news).length) changes[clientId] = news;
  }
  const clientIds = Object.keys(changes);
  const { changeUnasked, updateBlockAttributes } = registry.dispatch(blockEditorStore);
  if (clientIds.length) changeUnasked(() => updateBlockAttributes(clientIds, changes, true));
}

const mostFetches = 5;

/** Asks until the service knows how long the film is: it works on a new one for some seconds. */
async function fetchVideo(
  guid: string,
  isPrivate: boolean,
  isWanted: () => boolean,
): Promise<VideoItem | undefined> {
  let item: VideoItem | undefined;
  for (let count = 0; count < mostFetches && !item?.duration && isWanted(); count++) {
    if (count) await delay(1500);
    item = await fetchVideoItem({ guid, isPrivate, skipRatingControl: true });
  }
  return item;
}

const report = (text: string, guid: string, failure: unknown): void =>
  console.debug(`reelcaster: ${text}`, guid, failure);

async function askForVideo(registry: Registry, guid: string, isSaved = false): Promise<void> {
  const { getVideo } = registry.select(videosStore);
  const { setVideo } = registry.dispatch(videosStore);
  const { before } = getVideo(guid) ?? { before: findBlocks(registry, guid) };
  setVideo(guid, { before, isAsked: true, isSaved });
  // Another post may be opened meanwhile.
  const isWanted = () => getVideo(guid)?.before === before;
  const isPrivate = [...before.values()].some((attributes) => attributes.isPrivate);
  const item = await fetchVideo(guid, isPrivate, isWanted).catch((failure) =>
    report('nothing is known of', guid, failure),
  );
  if (!isWanted()) return;
  const wasSaved = getVideo(guid)?.isSaved;
  setVideo(guid, { before, item: item ?? undefined, isAsked: false });
  if (item) takeOver(registry, guid, item, before);
  if (wasSaved) await sendChanges(registry, guid);
}

/**
 * Has the blocks of a video say what the service does. To be called when somebody sees one that isn't
 * in step with it.
 */
export async function learnVideo(registry: Registry, guid: string): Promise<void> {
  const { getVideo, getVideos } = registry.select(videosStore);
  const video = getVideo(guid);
  if (video?.item) return takeOver(registry, guid, video.item);
  if (!getVideos().size) followSaves(registry);
  if (!video?.isAsked) await askForVideo(registry, guid);
}

/** What has changed in a video is known when the service has told of it. */
async function sendVideo(registry: Registry, guid: string): Promise<void> {
  const video = registry.select(videosStore).getVideo(guid)!;
  if (video.isAsked) registry.dispatch(videosStore).setVideo(guid, { ...video, isSaved: true });
  else await (video.item ? sendChanges(registry, guid) : askForVideo(registry, guid, true));
}

/** Tells the service what has changed in the blocks of a video. */
async function sendChanges(registry: Registry, guid: string): Promise<void> {
  const { getVideo } = registry.select(videosStore);
  const { setVideo } = registry.dispatch(videosStore);
  const video = getVideo(guid)!;
  const blocks = findBlocks(registry, guid);
  const all = [...blocks.values()];
  const unsent: VideoItem = Object.assign(
    {},
    ...[...blocks].map(([clientId, own]) => getUnsent(video.item, own, video.before.get(clientId))),
  );
  const id = video.item?.post_id ?? all.find((attributes) => attributes.id)?.id;
  if (!id || !Object.keys(unsent).length) return;
  try {
    await bindMetaUpdate(id)(unsent);
  } catch (failure) {
    // The next save sends the same again.
    return report('the service refuses changes of', guid, failure);
  }
  const present = getVideo(guid);
  if (!present || present.isAsked) return;
  if (!present.item) return void setVideo(guid, { ...present, before: blocks });
  const item = withSent(present.item, unsent);
  setVideo(guid, { ...present, item });
  takeOver(registry, guid, item, blocks);
  if (!changesPlayer(unsent)) return;
  const { invalidateResolution } = registry.dispatch(coreStore);
  for (const attributes of all)
    invalidateResolution('getEmbedPreview', [getPlayerAddress(attributes)]);
}

/** Until the post is closed, whether or not its videos are on the screen. */
function followSaves(registry: Registry): void {
  const { getVideos } = registry.select(videosStore);
  const subscription = subscribePostSaveEvent(() => {
    for (const guid of getVideos().keys()) sendVideo(registry, guid);
  });
  closeWithPost(() => {
    subscription.remove();
    registry.dispatch(videosStore).forgetVideos();
  });
}
