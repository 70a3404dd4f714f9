import { clsx } from 'clsx';
import type {
  AttributeSchema,
  AttributesOf,
  BlockDeprecation,
  BlockMetadata,
  PhoneFile,
  Save,
} from '@/content';
import type { SupportAttributes } from '@/styles';
import { getVantrelData } from '@/vantrel';
import { Caption } from '../shared/figure';
import { getReelcasterUrl } from '../shared/reelcaster-url';

/** All stand in the block's comment: the site makes the HTML when somebody reads the post. */
const attributes = {
  autoplay: { type: 'boolean' },
  anchor: { type: 'string' },
  title: { type: 'string' },
  description: { type: 'string' },
  caption: { type: 'string' },
  controls: { type: 'boolean', default: true },
  loop: { type: 'boolean' },
  maxWidth: { type: 'string', default: '100%' },
  muted: { type: 'boolean' },
  playsinline: { type: 'boolean' },
  preload: { type: 'string', default: 'metadata' },
  seekbarPlayedColor: { type: 'string', default: '' },
  seekbarLoadingColor: { type: 'string', default: '' },
  seekbarColor: { type: 'string', default: '' },
  /** Whether the colours of the playback bar follow the film. */
  useAverageColor: { type: 'boolean', default: true },
  /** In the site's media library; while a film is uploaded, the host's id of the upload. */
  id: { type: 'number' },
  /** The service's id of the video; absent until the film is there. */
  guid: { type: 'string' },
  /** The phone's file while it is uploaded, or the address by which somebody named the video. */
  src: { type: 'string' },
  cacheHtml: { type: 'string', default: '' },
  poster: { type: 'string' },
  posterData: { type: 'object', default: {} },
  videoRatio: { type: 'number' },
  tracks: { type: 'array', items: { type: 'object' }, default: [] },
  /** A place in `VIDEO_PRIVACY_LEVELS`. */
  privacySetting: { type: 'number', default: 1 },
  allowDownload: { type: 'boolean', default: true },
  /** Whether the player offers to share the video. */
  displayEmbed: { type: 'boolean', default: true },
  rating: { type: 'string' },
  /** Whether the video is private in effect, as the site's own setting may decide. */
  isPrivate: { type: 'boolean' },
  isExample: { type: 'boolean', default: false },
  duration: { type: 'number' },
  // No control here sets these two, but other editors do.
  align: { type: 'string' },
  style: { type: 'object' },
} as const satisfies AttributeSchema;

export const metadata = {
  name: 'reelcaster/video',
  title: 'Reelcaster',
  attributes,
} satisfies BlockMetadata;

export type ReelcasterVideoAttributes = AttributesOf<typeof attributes> &
  Pick<SupportAttributes, 'className' | 'lock'> & {
    /**
     * The file of the phone that was uploaded and has become the film. The type doesn't declare it, so
     * no post holds it.
     */
    readonly arrival?: PhoneFile;
  };

/** Whether the site lets a video play while the pointer rests on its poster. */
export const isVideoFramePosterEnabled = (): boolean =>
  Boolean(getVantrelData()?.available_blocks['v6-video-frame-poster']);

const saveFigure: Save<ReelcasterVideoAttributes> = ({ attributes }) => {
  const { align, caption, guid, maxWidth, posterData } = attributes;
  const isPreviewed = isVideoFramePosterEnabled() && Boolean(posterData.previewOnHover);
  const url = getReelcasterUrl(guid, {
    ...attributes,
    autoplay: attributes.autoplay || isPreviewed,
    muted: attributes.muted || isPreviewed,
  });
  const line = `\n${url}\n`;
  const isNarrowed = maxWidth && maxWidth !== '100%';
  return (
    <figure
      className={clsx(
        'qz-block-vantrel-reelcaster',
        'vantrel-reelcaster-player',
        align && `align${align}`,
      )}
      style={isNarrowed ? { maxWidth, margin: 'auto' } : undefined}
    >
      {url && <div className="vantrel-reelcaster-player__wrapper">{line}</div>}
      <Caption value={caption} />
    </figure>
  );
};

const { anchor, ...olderAttributes } = attributes;

/** Posts once held the address of the player, which the site embedded. */
export const deprecated: readonly BlockDeprecation[] = [
  {
    attributes: {
      ...olderAttributes,
      caption: { type: 'string', source: 'html', selector: 'figcaption' },
    },
    supports: { align: true, anchor: true },
    save: saveFigure,
  },
];
