import { omitBy } from 'es-toolkit';
import type { Attributes, DeprecatedForm } from '@/content';
import { metadata, playerAttributes, savePlayer, saveWithCaptionClass } from './saved-form';

/**
 * These forms read `false` for what the player's HTML doesn't say. Today's comment leaves it out.
 */
const dropSwitchedOff = ({ controls, ...others }: Attributes): Attributes => ({
  ...omitBy(others, (value) => value === false),
  controls,
});

export const deprecated: readonly DeprecatedForm[] = [savePlayer, saveWithCaptionClass()].map(
  (save) => ({
    attributes: playerAttributes,
    supports: metadata.supports,
    save,
    migrate: dropSwitchedOff,
  }),
);
