/*
 * Joins the button's saved form, its older forms and an example into one definition.
 */
import type { BlockDefinition } from '@/content';
import { __ } from '@/platform';
import { deprecated } from './deprecated';
import { type ButtonAttributes, metadata, save } from './saved-form';

export const button: BlockDefinition<ButtonAttributes> = {
  name: metadata.name,
  metadata,
  settings: {
    icon: 'button',
    save,
    deprecated,
    // The first button's other attributes win; a missing text counts as empty.
    merge: (first, second) => ({ ...first, text: (first.text ?? '') + (second.text ?? '') }),
    example: {
      attributes: {
        className: 'is-style-fill',
        // A getter, so the text is translated when read, not at load.
        get text() {
          return __('Call to Action');
        },
      },
    },
  },
};
