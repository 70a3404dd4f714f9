/*
 * Gathers the block's metadata, its current and older saved forms, its conversions and its
 * providers into a single definition.
 */
import type { BlockDefinition } from '@/content';
import { deprecated } from './deprecated';
import { type EmbedAttributes, metadata, save } from './saved-form';
import { transforms } from './transforms';
import { variations } from './variations';

export const embed: BlockDefinition<EmbedAttributes> = {
  name: metadata.name,
  metadata,
  settings: { icon: 'embedContentIcon', save, deprecated, transforms, variations },
};
