/*
 * Supplies the Italian texts of the layout grid, built on each call.
 */
import type { Translations } from '../catalogue';

/**
 * The layout that a user arranges is 'disposizione', both as a label and in the warning about
 * columns. The block's name keeps the word "layout" instead, so the two are not interchangeable.
 */
export default (): Translations => ({
  'No gutter': 'Nessuno spazio tra le colonne',
  'Changing the number of columns will reset your layout and could remove content.':
    'Cambiare il numero di colonne ripristinerà la disposizione e potrebbe rimuovere dei contenuti.',
  'A column used inside a Layout Grid block.': 'Una colonna usata in un blocco Griglia di layout.',
  '<strong>Night Ferry</strong>': '<strong>Night Ferry</strong>',
  'Align blocks to a global grid, with support for responsive breakpoints.':
    'Allinea i blocchi a una griglia globale, con punti di interruzione adattabili.',
  Huge: 'Grande',
  Large: 'Grande',
  Medium: 'Medio',
  Small: 'Piccolo',
  'No padding': 'Nessun padding',
  Layout: 'Disposizione',
  Column: 'Colonna',
  Mobile: 'Mobile',
  Tablet: 'Tablet',
  Desktop: 'Desktop',
  'Layout Grid': 'Griglia di layout',
});
