import type { BlockDefinition } from '@/content';
import { deprecated } from './deprecated';
import { metadata } from './metadata';
import { save } from './save';
import { transforms } from './transforms';

export const pullquote: BlockDefinition = {
  name: metadata.name,
  metadata,
  settings: { icon: 'pullquote', save, deprecated, transforms },
};
