import type { BlockDefinition } from '@/content';
import { heading } from './heading';
import { list } from './list';
import { listItem } from './list-item';
import { paragraph } from './paragraph';
import { quote } from './quote';

export const textBlocks: Readonly<Record<string, BlockDefinition>> = {
  'core/paragraph': paragraph,
  'core/heading': heading,
  'core/list': list,
  'core/list-item': listItem,
  'core/quote': quote,
};
