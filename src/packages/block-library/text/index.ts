import type { BlockDefinition } from '@/content';
import { paragraph } from './paragraph';

export const textBlocks: Readonly<Record<string, BlockDefinition>> = {
  'core/paragraph': paragraph,
};
