import type { BlockDefinition } from '@/content';
import { image } from './image';

export const mediaBlocks: Readonly<Record<string, BlockDefinition>> = {
  'core/image': image,
};
