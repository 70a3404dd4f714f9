import type { BlockDefinition } from '@/content';
import { deprecated } from './deprecated';
import { metadata } from './metadata';
import { save } from './save';
import { transforms } from './transforms';
import { variations } from './variations';

export const embed: BlockDefinition = {
  name: metadata.name,
  metadata,
  settings: { icon: 'embedContentIcon', save, deprecated, transforms, variations },
};
