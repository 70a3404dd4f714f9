/*
 * Holds two attribute tables for the video block. `playerAttributes` reads most settings from the
 * `video` element, whereas `metadata` keeps most of them without a source in the markup. Four
 * definitions are shared between the two, so editing one of those changes both tables.
 */
import type { AttributeSchema, AttributeSchemas, BlockMetadata } from '@/content';

/**
 * Spread into the attributes that hold the content itself, such as the caption and the file, and
 * not into playback settings.
 */
const content = { __experimentalRole: 'content' } as const;
/**
 * Describes a value that is read from one HTML attribute of the player. The HTML name may differ
 * from the block's: `playsInline` is read from `playsinline`.
 */
const fromPlayer = (type: 'boolean' | 'string', attribute: string): AttributeSchema => ({
  type,
  source: 'attribute',
  selector: 'video',
  attribute,
});

/** For videos whose settings stand in the player alone. */
export const playerAttributes: AttributeSchemas = {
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
};

/**
 * These keep their definitions in `metadata`: the caption still comes from `figcaption`, and `src`
 * and `playsInline` from the player.
 */
const { caption, src, playsInline, tracks } = playerAttributes;

/**
 * The defaults of `controls` and `preload` are repeated here and equal those of
 * `playerAttributes`; if they drifted apart, an unset value would mean different things in the two
 * tables.
 */
export const metadata: BlockMetadata = {
  apiVersion: 2,
  name: 'core/video',
  title: 'Video',
  category: 'media',
  description: 'Embed a video from your media library or upload a new one.',
  keywords: ['movie'],
  textdomain: 'default',
  // A video at the hosting service has no player of its own in the post that could say all this.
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
};
