import type { BlockViews } from '@/packages/block-library';
import { HeadingEdit } from './text/heading/heading';
import { ListEdit } from './text/list/list';
import { ListItemEdit } from './text/list/list-item';
import { ParagraphEdit } from './text/paragraph';
import { QuoteEdit } from './text/quote';
import { FreeformEdit, UnsupportedBlockEdit } from './text/unsupported-block';

/** For `registerCoreBlocks`. */
export const blockViews: BlockViews = {
  'core/paragraph': ParagraphEdit,
  'core/heading': HeadingEdit,
  'core/list': ListEdit,
  'core/list-item': ListItemEdit,
  'core/quote': QuoteEdit,
  'core/freeform': FreeformEdit,
  'core/missing': UnsupportedBlockEdit,
};
