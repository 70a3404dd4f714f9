import type { BlockDefinition } from '@/content';
import { button } from './button';
import { buttons } from './buttons';
import { column } from './column';
import { columns } from './columns';
import { embed } from './embed';
import { group } from './group';
import { separator } from './separator';
import { spacer } from './spacer';

export const layoutBlocks: Readonly<Record<string, BlockDefinition>> = {
  'core/group': group,
  'core/columns': columns,
  'core/column': column,
  'core/buttons': buttons,
  'core/button': button,
  'core/separator': separator,
  'core/spacer': spacer,
  'core/embed': embed,
};
