import type { BlockDefinition } from '@/content';
import { deprecated } from './deprecated';
import { example } from './example';
import { metadata } from './metadata';
import { save } from './save';
import { transforms } from './transforms';
import { variations } from './variations';

export const columns: BlockDefinition = {
  name: metadata.name,
  metadata,
  settings: { icon: 'columns', example, save, deprecated, transforms, variations },
};
