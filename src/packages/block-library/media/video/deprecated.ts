/*
 * Lists two older saved forms of the video block, which share their attributes and their
 * migration.
 */
import { omitBy } from 'es-toolkit';
import type { Attributes, DeprecatedForm } from '@/content';
import { metadata, playerAttributes } from './metadata';
import { savePlayer, saveWithCaptionClass } from './save';

/** What is off by itself needn't be said in the comment. */
const dropSwitchedOff = ({ controls, ...others }: Attributes): Attributes => ({
  ...omitBy(others, (value) => value === false),
  controls,
});

/**
 * Migration turns loop false and controls false into controls false alone: only controls keeps a
 * false value.
 */
export const deprecated: readonly DeprecatedForm[] = [
  {
    attributes: playerAttributes,
    supports: metadata.supports,
    save: savePlayer,
    migrate: dropSwitchedOff,
  },
  { attributes: playerAttributes, save: saveWithCaptionClass(), migrate: dropSwitchedOff },
];
