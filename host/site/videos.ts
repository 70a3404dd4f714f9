import { type MediaFile, mediaType, siteAddress } from './library';

export const videoService = 'reelcaster.example';

/** What the video service tells of a film, under its own names. */
type Video = Readonly<Record<string, unknown>>;

const createVideo = (guid: string, { id, file }: Pick<MediaFile, 'id' | 'file'>): Video => ({
  guid,
  post_id: id,
  title: file.replace(/\.\w+$/, ''),
  description: '',
  duration: 10_000,
  allow_download: true,
  display_embed: true,
  privacy_setting: 2,
  rating: 'G',
  original: `${siteAddress}media/${file}`,
  tracks: [],
  is_private: false,
  private_enabled_for_site: false,
});

/** By guid. */
const videos = new Map<string, Video>([
  [
    'Kq7zWp3x',
    {
      ...createVideo('Kq7zWp3x', { id: 22, file: 'tide.webm' }),
      title: 'The tide comes in',
      description: 'Six hours in ten seconds.',
      privacy_setting: 0,
    },
  ],
]);

/** Every film of the library is at the service, which gives it an id of its own. */
export function getGuid(file: MediaFile): string | undefined {
  if (mediaType(file) !== 'video') return undefined;
  for (const [guid, { post_id: id }] of videos) if (id === file.id) return guid;
  const guid = `Film${String(file.id).padStart(4, '0')}`;
  videos.set(guid, createVideo(guid, file));
  return guid;
}

export const getVideo = (guid: string): Video | undefined => videos.get(guid);

export function updateVideo({ id, ...fields }: Video) {
  for (const [guid, video] of videos)
    if (video.post_id === id) videos.set(guid, { ...video, ...fields });
  return { data: 200 };
}

/** The service's player, which gets the query of the address that is embedded. */
export function embedVideo(guid: string, query: string) {
  const video = videos.get(guid);
  if (!video) return undefined;
  const { title } = video;
  const page = `${siteAddress}media/player.html${query}`.replaceAll('&', '&amp;');
  return {
    version: '1.0',
    type: 'video',
    title,
    provider_name: 'Reelcaster',
    provider_url: `https://${videoService}/`,
    width: 640,
    height: 360,
    html: `<iframe title="Video player" width="640" height="360" frameborder="0" allow="autoplay" style="max-width: 100%" src="${page}"></iframe>`,
  };
}
