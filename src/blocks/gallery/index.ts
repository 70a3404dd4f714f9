import type { BlockDefinition } from '@/content';
import { deprecated } from './deprecated';
import './foreign-galleries';
import { metadata } from './metadata';
import { ownImages } from './own-images';
import { save } from './save';
import { transforms } from './transforms';

export const gallery: BlockDefinition = {
  name: metadata.name,
  metadata,
  settings: { icon: 'gallery', save, deprecated, transforms, files: ownImages },
};
