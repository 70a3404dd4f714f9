/*
 * Supplies the Belgian Dutch texts of the layout grid, built on each call.
 */
import type { Translations } from '../catalogue';

/**
 * The block keeps its English name, and the description joins it to the Dutch noun with a hyphen:
 * 'Layout Grid-blok'. The reader is addressed as "je".
 */
export default (): Translations => ({
  'No gutter': 'Geen tussenruimte',
  'Changing the number of columns will reset your layout and could remove content.':
    'Als je het aantal kolommen wijzigt, wordt je indeling teruggezet en kan er inhoud verdwijnen.',
  'A column used inside a Layout Grid block.': 'Een kolom binnen een Layout Grid-blok.',
  '<strong>Night Ferry</strong>': '<strong>Night Ferry</strong>',
  'Align blocks to a global grid, with support for responsive breakpoints.':
    'Lijn blokken uit op een gemeenschappelijk raster dat zich aan het schermformaat aanpast.',
  Huge: 'Zeer groot',
  Large: 'Groot',
  Medium: 'Gemiddeld',
  Small: 'Klein',
  'No padding': 'Geen padding',
  Layout: 'Indeling',
  Column: 'Kolom',
  Mobile: 'Mobiel',
  Tablet: 'Tablet',
  Desktop: 'Desktop',
  'Layout Grid': 'Layout Grid',
});
