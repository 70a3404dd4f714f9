/*
 * Supplies Chilean Spanish for four general labels, keyed by English text.
 */
import type { Translations } from '../catalogue';

export default (): Translations => ({
  More: 'Más',
  Title: 'Título',
  Description: 'Descripción',
  Privacy: 'Privacidad',
});
