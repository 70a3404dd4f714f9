/*
 * Puts the video block together from its saved form, its older forms, its transformations and the
 * access to its file. Older posts are read with `playerAttributes`, then `dropSwitchedOff` brings
 * the result in line with today's comment.
 */
import { omitBy } from 'es-toolkit';
import type { Attributes, BlockDefinition, BlockDeprecation } from '@/content';
import { __ } from '@/platform';
import { playerTransforms } from '../shared/player-transforms';
import {
  metadata,
  playerAttributes,
  save,
  savePlayer,
  saveWithCaptionClass,
  type VideoAttributes,
} from './saved-form';

/**
 * Leaves out switches that are off. Older forms read `false` for what the player's HTML doesn't
 * say, and today's comment leaves it out.
 */
const dropSwitchedOff = ({ controls, ...others }: Attributes): Attributes => ({
  ...omitBy(others, (value) => value === false),
  controls,
});

/**
 * Migration turns `autoplay: false, loop: true, controls: false` into `loop: true, controls:
 * false`. `controls` is spared because its default is true, so leaving out a `false` would switch
 * it on.
 */
const deprecated: readonly BlockDeprecation[] = [savePlayer, saveWithCaptionClass()].map(
  (save) => ({
    attributes: playerAttributes,
    supports: metadata.supports,
    save,
    migrate: dropSwitchedOff,
  }),
);

export const video: BlockDefinition<VideoAttributes> = {
  name: metadata.name,
  metadata,
  settings: {
    icon: 'video',
    save,
    deprecated,
    transforms: { from: playerTransforms(metadata.name, 'video') },
    files: {
      // `list` names the file's address `url` and `replace` turns it back into `src`; the two have
      // to stay mirror images.
      list: ({ id, src }) => [{ id, url: src }],
      replace: (_, { id, url }) => ({ id, src: url }),
    },
    example: {
      attributes: {
        src: 'https://corvana.example/examples/harbour.mp4',
        get caption() {
          return __('Wood thrush singing in Central Park, NYC.');
        },
      },
    },
  },
};
