import type { BlockDefinition } from '@/content';
import { column } from './column';
import { columns } from './columns';
import { embed } from './embed';
import { group } from './group';

export const layoutBlocks: Readonly<Record<string, BlockDefinition>> = {
  'core/group': group,
  'core/columns': columns,
  'core/column': column,
  'core/embed': embed,
};
