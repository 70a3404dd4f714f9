import type { BlockDefinition } from '@/content';
import { deprecated } from './deprecated';
import { ownImages } from './own-images';
import { type GalleryAttributes, metadata, save } from './saved-form';
import { transforms } from './transforms';

export const gallery: BlockDefinition<GalleryAttributes> = {
  name: metadata.name,
  metadata,
  settings: { icon: 'gallery', save, deprecated, transforms, files: ownImages },
};
