/*
 * Gathers the definitions of the text blocks, and of special ones such as core/missing and
 * core/freeform, into one record by block name. The full core set spreads this record first, so
 * the media and layout records would win if they repeated a name.
 */
import type { BlockDefinition } from '@/content';
import { code } from './code';
import { freeform } from './freeform';
import { heading } from './heading';
import { html } from './html';
import { list } from './list';
import { listItem } from './list-item';
import { missing } from './missing';
import { more } from './more';
import { nextpage } from './nextpage';
import { paragraph } from './paragraph';
import { preformatted } from './preformatted';
import { pullquote } from './pullquote';
import { quote } from './quote';
import { reusableBlock } from './reusable-block';
import { shortcode } from './shortcode';
import { table } from './table';
import { textColumns } from './text-columns';
import { verse } from './verse';

/**
 * The code, table, text-columns and html types are absent from editableBlockNames, so they are
 * known here without being listed as editable.
 */
export const textBlocks: Readonly<Record<string, BlockDefinition>> = {
  'core/paragraph': paragraph,
  'core/heading': heading,
  'core/list': list,
  'core/list-item': listItem,
  'core/quote': quote,
  'core/pullquote': pullquote,
  'core/preformatted': preformatted,
  'core/verse': verse,
  'core/code': code,
  'core/table': table,
  'core/text-columns': textColumns,
  'core/more': more,
  'core/nextpage': nextpage,
  'core/shortcode': shortcode,
  'core/html': html,
  'core/block': reusableBlock,
  'core/freeform': freeform,
  'core/missing': missing,
};
