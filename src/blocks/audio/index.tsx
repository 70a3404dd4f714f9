/*
 * Defines the audio block: which attributes are read back from the saved HTML, how that HTML is
 * written, and how the block takes part in transforms and file handling. One factory builds both
 * the present markup and the deprecated one, which differ in the caption's class. The declaration
 * in `metadata` also gives the attribute type that the definition is checked against.
 */
import {
  type AttributesOf,
  type BlockDefinition,
  type BlockMetadata,
  getBlockProps,
  type Save,
} from '@/content';
import type { SupportAttributes } from '@/styles';
import { Caption, captionClass } from '../shared/figure';
import { playerTransforms } from '../shared/player-transforms';

const content = { __experimentalRole: 'content' } as const;
/**
 * `src`, `autoplay`, `loop` and `preload` are parsed from the `audio` element. `id` has no source,
 * so it is kept in the block's comment instead.
 */
const fromPlayer = { source: 'attribute', selector: 'audio' } as const;

const metadata = {
  apiVersion: 2,
  name: 'core/audio',
  title: 'Audio',
  category: 'media',
  description: 'Embed a simple audio player.',
  keywords: ['music', 'sound', 'podcast', 'recording'],
  textdomain: 'default',
  attributes: {
    src: { type: 'string', ...fromPlayer, attribute: 'src', ...content },
    caption: { type: 'string', source: 'html', selector: 'figcaption', ...content },
    id: { type: 'number', ...content },
    autoplay: { type: 'boolean', ...fromPlayer, attribute: 'autoplay' },
    loop: { type: 'boolean', ...fromPlayer, attribute: 'loop' },
    preload: { type: 'string', ...fromPlayer, attribute: 'preload' },
  },
  supports: { anchor: true, align: true, spacing: { margin: true, padding: true } },
} satisfies BlockMetadata;

export type AudioAttributes = AttributesOf<typeof metadata.attributes> & SupportAttributes;

/**
 * An empty `preload` becomes undefined, so React leaves the attribute out instead of writing it
 * without a value.
 */
const saveWithCaptionClass =
  (className?: string): Save =>
  ({ attributes: { src, caption, autoplay, loop, preload } }) => (
    <figure {...getBlockProps()}>
      {/* biome-ignore lint/a11y/useMediaCaption: the post's own caption follows */}
      <audio controls src={src} autoPlay={autoplay} loop={loop} preload={preload || undefined} />
      <Caption value={caption} className={className} />
    </figure>
  );

const save = saveWithCaptionClass(captionClass);

export const audio: BlockDefinition<AudioAttributes> = {
  name: metadata.name,
  metadata,
  settings: {
    icon: 'audio',
    // Without a `src` nothing is written, not even a figure for a caption that has been typed.
    save: (props) => (props.attributes.src ? save(props) : null),
    deprecated: [
      {
        attributes: metadata.attributes,
        supports: metadata.supports,
        save: saveWithCaptionClass(),
      },
    ],
    transforms: { from: playerTransforms(metadata.name, 'audio') },
    files: {
      list: ({ id, src }) => [{ id, url: src }],
      // The file's `url` is stored as `src` together with its `id`, so that both go on naming the
      // same file.
      replace: (_, { id, url }) => ({ id, src: url }),
    },
    example: {
      attributes: { src: 'https://corvana.example/examples/harbour.mp3' },
      viewportWidth: 350,
    },
  },
};
