import {
  type Attributes,
  type BlockTransform,
  createBlock,
  type ShortcodeAttributes,
} from '@/content';
import { createBlobURL } from './blob-urls';

/**
 * Endings of files. A shortcode may have the file's address under such a name, as in `[audio
 * mp3="…"]`.
 */
const fileTypes = {
  audio: ['mp3', 'm4a', 'ogg', 'wav', 'flac', 'wma'],
  video: ['mp4', 'm4v', 'webm', 'ogv', 'flv', 'wmv'],
} as const;

const switches = ['autoplay', 'loop', 'muted'];

const turnOn = (isOn: (name: string) => boolean): Attributes =>
  Object.fromEntries(switches.filter(isOn).map((name) => [name, true]));

/** How `audio` or `video` elements, files and shortcodes become blocks. */
export function playerTransforms(blockName: string, tag: 'audio' | 'video'): BlockTransform[] {
  const getAddress = ({ named }: ShortcodeAttributes) =>
    ['src', ...fileTypes[tag]].map((name) => named[name]).find(Boolean);
  return [
    {
      type: 'raw',
      schema: ({ isPaste }) => {
        // A film from another page must not start by itself here, so pasting leaves out the
        // switches.
        const player = { attributes: ['src', 'poster', ...(isPaste ? [] : switches)] };
        return { figure: { require: [tag], children: { [tag]: player, figcaption: {} } } };
      },
      transform: (figure) => {
        const player = figure.querySelector(tag)!;
        return createBlock(blockName, {
          src: player.getAttribute('src') || undefined,
          poster: player.getAttribute('poster') || undefined,
          ...turnOn((name) => player.hasAttribute(name)),
          caption: figure.querySelector('figcaption')?.innerHTML,
        });
      },
    },
    {
      type: 'files',
      isMatch: (files) => files.length > 0 && files.every(({ type }) => type.startsWith(`${tag}/`)),
      transform: (files) =>
        files.map((file) => createBlock(blockName, { src: createBlobURL(file) })),
    },
    {
      type: 'shortcode',
      tag,
      isMatch: (attributes) => Boolean(getAddress(attributes)),
      transform: (attributes) => {
        const { named } = attributes;
        return createBlock(blockName, {
          src: getAddress(attributes),
          poster: named.poster || undefined,
          preload: named.preload || undefined,
          ...turnOn((name) => /^(?:1|on|true)$/i.test(named[name] ?? '')),
        });
      },
    },
  ];
}

/**
 * Whether a video is a file. One of the hosting service has no address that another type of block
 * could show.
 */
export const isFile = ({ guid }: Attributes): boolean => !guid;
