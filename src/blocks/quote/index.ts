import type { BlockDefinition } from '@/content';
import { deprecated } from './deprecated';
import { metadata } from './metadata';
import { save } from './save';
import { transforms } from './transforms';

export const quote: BlockDefinition = {
  name: metadata.name,
  metadata,
  settings: { icon: 'quote', save, deprecated, transforms },
};
