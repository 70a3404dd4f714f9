import {
  type Attributes,
  type BlockTransform,
  createBlock,
  type RawSchemaOptions,
  type ShortcodeAttributes,
} from '@/content';
import type { HtmlElement } from '@/platform';
import { createBlobURL } from './blob-urls';

/** The endings of files that a shortcode may name in place of `src`. */
const fileTypes = {
  audio: ['mp3', 'm4a', 'ogg', 'wav', 'flac', 'wma'],
  video: ['mp4', 'm4v', 'webm', 'ogv', 'flv', 'wmv'],
} as const;

const switches = ['autoplay', 'loop', 'muted'];

const turnOn = (isOn: (name: string) => boolean): Attributes =>
  Object.fromEntries(switches.filter(isOn).map((name) => [name, true]));

/** How sounds and films become blocks of the type that has the same element for its player. */
export function playerTransforms(blockName: string, tag: 'audio' | 'video'): BlockTransform[] {
  const getAddress = ({ named }: ShortcodeAttributes) =>
    ['src', ...fileTypes[tag]].map((name) => named[name]).find(Boolean);
  return [
    {
      type: 'raw',
      schema: ({ isPaste }: RawSchemaOptions) => {
        // Another page's film may start by itself there, not here.
        const player = { attributes: ['src', 'poster', ...(isPaste ? [] : switches)] };
        return { figure: { require: [tag], children: { [tag]: player, figcaption: {} } } };
      },
      transform: (figure: HtmlElement) => {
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
      isMatch: (files: readonly File[]) =>
        files.length > 0 && files.every(({ type }) => type.startsWith(`${tag}/`)),
      transform: (files: readonly File[]) =>
        files.map((file) => createBlock(blockName, { src: createBlobURL(file) })),
    },
    {
      type: 'shortcode',
      tag,
      isMatch: (attributes: ShortcodeAttributes) => Boolean(getAddress(attributes)),
      transform: (attributes: ShortcodeAttributes) => {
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
