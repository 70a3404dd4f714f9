/*
 * Supplies the German texts of the layout grid, built on each call.
 */
import type { Translations } from '../catalogue';

/**
 * The reader is addressed as "du". 'Layout-Raster' is the block's name and recurs in the
 * description of the column, so a change to one needs the same change in the other.
 */
export default (): Translations => ({
  'No gutter': 'Kein Abstand',
  'Changing the number of columns will reset your layout and could remove content.':
    'Wenn du die Anzahl der Spalten änderst, wird dein Layout zurückgesetzt und Inhalte können verloren gehen.',
  'A column used inside a Layout Grid block.': 'Eine Spalte innerhalb eines Layout-Raster-Blocks.',
  '<strong>Night Ferry</strong>': '<strong>Night Ferry</strong>',
  'Align blocks to a global grid, with support for responsive breakpoints.':
    'Blöcke an einem globalen Raster ausrichten, mit Unterstützung für responsive Breakpoints.',
  Huge: 'Riesig',
  Large: 'Groß',
  Medium: 'Mittel',
  Small: 'Klein',
  'No padding': 'Kein Abstand',
  Layout: 'Layout',
  Column: 'Spalte',
  Mobile: 'Mobilgerät',
  Tablet: 'Tablet',
  Desktop: 'Desktop',
  'Layout Grid': 'Layout-Raster',
});
