/*
 * Supplies the Spanish texts of the layout grid, built on each call.
 */
import type { Translations } from '../catalogue';

/**
 * The ferry text is translated but must keep its markup: the domain test reduces source and form
 * to '</strong,<strong' and wants the two to be equal. The size names are masculine.
 */
export default (): Translations => ({
  'No gutter': 'Sin espacio entre columnas',
  'Changing the number of columns will reset your layout and could remove content.':
    'Si cambias el número de columnas, el diseño se restablecerá y podría perderse contenido.',
  'A column used inside a Layout Grid block.':
    'Una columna que se usa dentro de un bloque Cuadrícula de diseño.',
  '<strong>Night Ferry</strong>': '<strong>Ferry nocturno</strong>',
  'Align blocks to a global grid, with support for responsive breakpoints.':
    'Alinea los bloques en una cuadrícula global, con puntos de ruptura adaptables.',
  Huge: 'Enorme',
  Large: 'Grande',
  Medium: 'Mediano',
  Small: 'Pequeño',
  'No padding': 'Sin relleno',
  Layout: 'Diseño',
  Column: 'Columna',
  Mobile: 'Móvil',
  Tablet: 'Tableta',
  Desktop: 'Escritorio',
  'Layout Grid': 'Cuadrícula de diseño',
});
