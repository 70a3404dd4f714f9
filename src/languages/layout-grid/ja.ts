/*
 * Supplies the Japanese texts of the layout grid, built on each call.
 */
import type { Translations } from '../catalogue';

/**
 * The block keeps its English name, alone and within the column's description. Alone it passes the
 * check for Japanese letters because it equals its source.
 */
export default (): Translations => ({
  'No gutter': '間隔なし',
  'Changing the number of columns will reset your layout and could remove content.':
    'カラム数を変更するとレイアウトがリセットされ、コンテンツが削除される場合があります。',
  'A column used inside a Layout Grid block.': 'Layout Grid ブロックの中で使うカラムです。',
  '<strong>Night Ferry</strong>': '<strong>風の便り</strong>',
  'Align blocks to a global grid, with support for responsive breakpoints.':
    'ブロックを全体のグリッドに揃えます。画面の幅に応じてレイアウトを変えられます。',
  Huge: '特大',
  Large: '大',
  Medium: '中',
  Small: '小',
  'No padding': '余白なし',
  Layout: 'レイアウト',
  Column: 'カラム',
  Mobile: 'モバイル',
  Tablet: 'タブレット',
  Desktop: 'デスクトップ',
  'Layout Grid': 'Layout Grid',
});
