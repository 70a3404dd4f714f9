import { clsx } from 'clsx';
import { type Attributes, getBlockProps, type Save } from '@/content';
import { Caption, captionClass } from '../shared/caption';
import { getReelcasterUrl } from './reelcaster-url';

/** The text tracks of a video, each with whatever the post says of it. */
export const VideoTrackList = ({ tracks = [] }: { readonly tracks?: readonly Attributes[] }) =>
  tracks.map((track) => <track key={track.src} {...track} />);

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

/** A hosted video is saved as the address of its player, which the site turns into one. */
const saveHosted: Save = ({ attributes }) => {
  const { className, reelcasterClassNames, align, guid, maxWidth, caption } = attributes;
  const classes = clsx('qz-block-video', className, reelcasterClassNames, align && `align${align}`);
  const isNarrowed = maxWidth && maxWidth !== '100%';
  const line = `\n${getReelcasterUrl(guid, attributes)}\n`;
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
};

export const save: Save = (props) =>
  props.attributes.guid ? saveHosted(props) : savePlayer(props);
