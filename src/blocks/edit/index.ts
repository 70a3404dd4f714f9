import type { BlockViews } from '@/blocks';
import { HeadingEdit } from '../heading/edit/heading';
import { ListEdit } from '../list/edit/list';
import { ListItemEdit } from '../list-item/edit/list-item';
import { FreeformEdit, UnsupportedBlockEdit } from '../missing/edit/unsupported-block';
import { ParagraphEdit } from '../paragraph/edit/paragraph';
import { QuoteEdit } from '../quote/edit/quote';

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
