/*
 * Puts the metadata, the saved form, the older forms and the transforms together as the list
 * block.
 */
import type { BlockDefinition } from '@/content';
import { deprecated } from './deprecated';
import { metadata } from './metadata';
import { save } from './save';
import { transforms } from './transforms';

export const list: BlockDefinition = {
  name: metadata.name,
  metadata,
  settings: { icon: 'list', save, deprecated, transforms },
};
