import { omitBy } from 'es-toolkit';
import type { Attributes, DeprecatedForm } from '@/content';
import { metadata, playerAttributes } from './metadata';
import { savePlayer, saveWithCaptionClass } from './save';

/** What is off by itself needn't be said in the comment. */
const dropSwitchedOff = ({ controls, ...others }: Attributes): Attributes => ({
  ...omitBy(others, (value) => value === false),
  controls,
});

/** The caption had no class at first. */
export const deprecated: readonly DeprecatedForm[] = [savePlayer, saveWithCaptionClass()].map(
  (save) => ({
    attributes: playerAttributes,
    supports: metadata.supports,
    save,
    migrate: dropSwitchedOff,
  }),
);
