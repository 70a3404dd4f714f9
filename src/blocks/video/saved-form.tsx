import { clsx } from 'clsx';
import { omitBy } from 'es-toolkit';
import {
  type AttributeSchema,
  type Attributes,
  type AttributesOf,
  type BlockMetadata,
  getBlockProps,
  type Save,
} from '@/content';
import type { SupportAttributes } from '@/styles';
import { Caption, captionClass } from '../shared/figure';
import { getReelcasterUrl } from '../shared/reelcaster-url';

const content = { __experimentalRole: 'content' } as const;
const fromPlayer = <Type extends 'boolean' | 'string'>(type: Type, attribute: string) =>
  ({
    type,
    source: 'attribute',
    selector: 'video',
    attribute,
  }) as const;

/**
 * Attributes of ordinary videos in older posts, whose settings stand only in the `video` element.
 */
export const playerAttributes = {
  autoplay: fromPlayer('boolean', 'autoplay'),
  caption: { type: 'string', source: 'html', selector: 'figcaption', ...content },
  controls: { ...fromPlayer('boolean', 'controls'), default: true },
  id: { type: 'number', ...content },
  loop: fromPlayer('boolean', 'loop'),
  muted: fromPlayer('boolean', 'muted'),
  poster: fromPlayer('string', 'poster'),
  preload: { ...fromPlayer('string', 'preload'), default: 'metadata' },
  src: { ...fromPlayer('string', 'src'), ...content },
  playsInline: fromPlayer('boolean', 'playsinline'),
  tracks: { type: 'array', items: { type: 'object' }, default: [], ...content },
} as const satisfies AttributeSchema;

const { caption, src, playsInline, tracks } = playerAttributes;

export const metadata = {
  apiVersion: 2,
  name: 'core/video',
  title: 'Video',
  category: 'media',
  description: 'Embed a video from your media library or upload a new one.',
  keywords: ['movie'],
  textdomain: 'default',
  // These attributes stand in the block's comment, since a video of the hosting service has no
  // `video` element.
  attributes: {
    autoplay: { type: 'boolean' },
    caption,
    controls: { type: 'boolean', default: true },
    maxWidth: { type: 'string', default: '100%' },
    guid: { type: 'string' },
    id: { type: 'number', ...content },
    loop: { type: 'boolean' },
    isReelcasterExample: { type: 'boolean', default: false },
    muted: { type: 'boolean' },
    original: { type: 'string' },
    playsinline: { type: 'boolean' },
    poster: { type: 'string' },
    preload: { type: 'string', default: 'metadata' },
    seekbarPlayedColor: { type: 'string', default: '' },
    seekbarLoadingColor: { type: 'string', default: '' },
    seekbarColor: { type: 'string', default: '' },
    src,
    useAverageColor: { type: 'boolean', default: true },
    reelcasterTracks: { type: 'array', items: { type: 'object' }, default: [] },
    reelcasterClassNames: { type: 'string' },
    fileForImmediateUpload: { type: 'object', default: null },
    playsInline,
    tracks,
  },
  supports: { anchor: true, align: true, spacing: { margin: true, padding: true } },
} satisfies BlockMetadata;

export type VideoAttributes = AttributesOf<typeof metadata.attributes> & SupportAttributes;

/** The subtitles and other tracks of a video, with all that their records say but what to run. */
export const VideoTrackList = ({ tracks = [] }: { readonly tracks?: readonly Attributes[] }) =>
  tracks.map((track) => (
    <track key={track.src} {...omitBy(track, (_, name) => /^on/i.test(String(name)))} />
  ));

export const saveWithCaptionClass =
  (className?: string): Save =>
  ({ attributes }) => {
    const { autoplay, caption, controls, loop, muted, poster, preload, src, playsInline, tracks } =
      attributes;
    return (
      <figure {...getBlockProps()}>
        {src && (
          <video
            autoPlay={autoplay}
            controls={controls}
            loop={loop}
            muted={muted}
            poster={poster || undefined}
            preload={preload === 'metadata' ? undefined : preload}
            src={src}
            playsInline={playsInline}
          >
            <VideoTrackList tracks={tracks} />
          </video>
        )}
        <Caption value={caption} className={className} />
      </figure>
    );
  };

export const savePlayer = saveWithCaptionClass(captionClass);

/**
 * Saves a video of the hosting service: the post holds the address of its player, and the site
 * embeds that.
 */
function saveHosted(url: string, attributes: Attributes) {
  const { className, reelcasterClassNames, align, maxWidth, caption } = attributes;
  const classes = clsx('qz-block-video', className, reelcasterClassNames, align && `align${align}`);
  const isNarrowed = maxWidth && maxWidth !== '100%';
  const line = `\n${url}\n`;
  return (
    <figure {...getBlockProps({ className: classes })}>
      <div
        className="qz-block-embed__wrapper"
        style={isNarrowed ? { maxWidth, margin: 'auto' } : undefined}
      >
        {line}
      </div>
      <Caption value={caption} />
    </figure>
  );
}

export const save: Save<VideoAttributes> = (props) => {
  const url = getReelcasterUrl(props.attributes.guid, props.attributes);
  return url ? saveHosted(url, props.attributes) : savePlayer(props);
};
