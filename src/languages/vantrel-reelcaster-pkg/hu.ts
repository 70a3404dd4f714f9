/*
 * Supplies Hungarian general labels; 'More' carries its own parentheses and ellipsis.
 */
import type { Translations } from '../catalogue';

export default (): Translations => ({
  More: '(További...)',
  Title: 'Cím',
  Description: 'Leírás',
  Privacy: 'Adatvédelem',
});
