/*
 * Supplies the Galician texts of the layout grid, built on each call.
 */
import type { Translations } from '../catalogue';

/**
 * A property name has to match its source text to the letter, full stop included. With any
 * difference the domain test reports 'unknown text', because the name is not among the domain's
 * keys.
 */
export default (): Translations => ({
  'No gutter': 'Sen espazo entre columnas',
  'Changing the number of columns will reset your layout and could remove content.':
    'Se cambias o número de columnas, o deseño restablecerase e poderíase perder contido.',
  'A column used inside a Layout Grid block.':
    'Unha columna que se usa dentro dun bloque Grade de deseño.',
  '<strong>Night Ferry</strong>': '<strong>Barca nocturna</strong>',
  'Align blocks to a global grid, with support for responsive breakpoints.':
    'Aliña os bloques nunha grade global, con puntos de ruptura adaptables.',
  Huge: 'Enorme',
  Large: 'Grande',
  Medium: 'Mediano',
  Small: 'Pequeno',
  'No padding': 'Sen recheo',
  Layout: 'Deseño',
  Column: 'Columna',
  Mobile: 'Móbil',
  Tablet: 'Tableta',
  Desktop: 'Escritorio',
  'Layout Grid': 'Grade de deseño',
});
