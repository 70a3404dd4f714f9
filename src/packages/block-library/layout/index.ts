import type { BlockDefinition } from '@/content';
import { embed } from './embed';

export const layoutBlocks: Readonly<Record<string, BlockDefinition>> = {
  'core/embed': embed,
};
