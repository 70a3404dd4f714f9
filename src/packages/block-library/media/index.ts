/*
 * Gathers the media block definitions by block name for the full core set, which spreads them
 * between the text and layout records.
 */
import type { BlockDefinition } from '@/content';
import { audio } from './audio';
import { cover } from './cover';
import { file } from './file';
import { gallery } from './gallery';
import { image } from './image';
import { mediaText } from './media-text';
import { video } from './video';

/**
 * All of these names also stand in editableBlockNames.
 */
export const mediaBlocks: Readonly<Record<string, BlockDefinition>> = {
  'core/image': image,
  'core/gallery': gallery,
  'core/audio': audio,
  'core/video': video,
  'core/file': file,
  'core/cover': cover,
  'core/media-text': mediaText,
};
