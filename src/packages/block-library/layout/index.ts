import type { BlockDefinition } from '@/content';

export const layoutBlocks: Readonly<Record<string, BlockDefinition>> = {};
