import type { BlockDefinition } from '@/content';
import { __ } from '@/platform';
import { deprecated } from './deprecated';
import { metadata } from './metadata';
import { save } from './save';

export const button: BlockDefinition = {
  name: metadata.name,
  metadata,
  settings: {
    icon: 'button',
    save,
    deprecated,
    merge: (first, second) => ({ ...first, text: (first.text ?? '') + (second.text ?? '') }),
    example: {
      attributes: {
        className: 'is-style-fill',
        get text() {
          return __('Call to Action');
        },
      },
    },
  },
};
