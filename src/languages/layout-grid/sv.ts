/*
 * Supplies the Swedish texts of the layout grid, built on each call.
 */
import type { Translations } from '../catalogue';

/**
 * The domain test has no letters to look for in Swedish, so it compares placeholders and tags here
 * but can't tell whether a form is Swedish or still English.
 */
export default (): Translations => ({
  'No gutter': 'Inget mellanrum',
  'Changing the number of columns will reset your layout and could remove content.':
    'Om du ändrar antalet kolumner återställs layouten och innehåll kan försvinna.',
  'A column used inside a Layout Grid block.': 'En kolumn som används i ett Layout Grid-block.',
  '<strong>Night Ferry</strong>': '<strong>Night Ferry</strong>',
  'Align blocks to a global grid, with support for responsive breakpoints.':
    'Justera block efter ett gemensamt rutnät som anpassar sig till skärmstorleken.',
  Huge: 'Enorm',
  Large: 'Stor',
  Medium: 'Medium',
  Small: 'Liten',
  'No padding': 'Ingen padding',
  Layout: 'Layout',
  Column: 'Kolumn',
  Mobile: 'Mobil',
  Tablet: 'Surfplatta',
  Desktop: 'Dator',
  'Layout Grid': 'Layout Grid',
});
