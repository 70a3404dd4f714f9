/*
 * Supplies the Traditional Chinese texts of the layout grid, built on each call.
 */
import type { Translations } from '../catalogue';

/**
 * The wording differs from zh-cn in more than its characters: a layout is '版面配置' here and '布局'
 * there. Converting one catalogue into the other would not do.
 */
export default (): Translations => ({
  'No gutter': '無欄間距',
  'Changing the number of columns will reset your layout and could remove content.':
    '變更欄數會重設您的版面配置，並可能移除內容。',
  'A column used inside a Layout Grid block.': '用於版面格線區塊中的一欄。',
  '<strong>Night Ferry</strong>': '<strong>Night Ferry</strong>',
  'Align blocks to a global grid, with support for responsive breakpoints.':
    '讓區塊與全域格線對齊，並支援回應式斷點。',
  Huge: '特大',
  Large: '大',
  Medium: '中',
  Small: '小',
  'No padding': '無內距',
  Layout: '版面配置',
  Column: '欄',
  Mobile: '手機',
  Tablet: '平板電腦',
  Desktop: '桌上型裝置',
  'Layout Grid': '版面格線',
});
