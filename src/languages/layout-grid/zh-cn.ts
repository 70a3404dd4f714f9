/*
 * Supplies the Simplified Chinese texts of the layout grid, built on each call.
 */
import type { Translations } from '../catalogue';

/**
 * A column is '栏' as a label, in the warning and in the description. The reader is addressed with
 * the polite "您".
 */
export default (): Translations => ({
  'No gutter': '无间距',
  'Changing the number of columns will reset your layout and could remove content.':
    '更改栏数会重置您的布局，并可能移除内容。',
  'A column used inside a Layout Grid block.': '在布局网格区块中使用的一栏。',
  '<strong>Night Ferry</strong>': '<strong>江上清风</strong>',
  'Align blocks to a global grid, with support for responsive breakpoints.':
    '让区块与全局网格对齐，并支持响应式断点',
  Huge: '特大',
  Large: '大',
  Medium: '中',
  Small: '小',
  'No padding': '无内边距',
  Layout: '布局',
  Column: '栏',
  Mobile: '手机',
  Tablet: '平板电脑',
  Desktop: '桌面设备',
  'Layout Grid': '布局网格',
});
