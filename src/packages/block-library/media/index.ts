import type { BlockDefinition } from '@/content';

export const mediaBlocks: Readonly<Record<string, BlockDefinition>> = {};
