import type { BlockDefinition } from '@/content';
import { audio } from './audio';
import { gallery } from './gallery';
import { image } from './image';
import { video } from './video';

export const mediaBlocks: Readonly<Record<string, BlockDefinition>> = {
  'core/image': image,
  'core/gallery': gallery,
  'core/audio': audio,
  'core/video': video,
};
