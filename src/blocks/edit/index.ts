import type { BlockViews } from '@/blocks';
import { GroupEdit } from '../group/edit/group';
import { HeadingEdit } from '../heading/edit/heading';
import { ListEdit } from '../list/edit/list';
import { ListItemEdit } from '../list-item/edit/list-item';
import { FreeformEdit, UnsupportedBlockEdit } from '../missing/edit/unsupported-block';
import { ParagraphEdit } from '../paragraph/edit/paragraph';
import { QuoteEdit } from '../quote/edit/quote';
import { SeparatorEdit } from '../separator/edit/separator';
import { SpacerEdit } from '../spacer/edit/spacer';

/** For `registerCoreBlocks`. */
export const blockViews: BlockViews = {
  'core/paragraph': ParagraphEdit,
  'core/heading': HeadingEdit,
  'core/list': ListEdit,
  'core/list-item': ListItemEdit,
  'core/quote': QuoteEdit,
  'core/group': GroupEdit,
  'core/separator': SeparatorEdit,
  'core/spacer': SpacerEdit,
  'core/freeform': FreeformEdit,
  'core/missing': UnsupportedBlockEdit,
};
