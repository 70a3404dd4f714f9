/*
 * Supplies Icelandic text for four general labels, keyed by English.
 */
import type { Translations } from '../catalogue';

export default (): Translations => ({
  More: 'Meira',
  Title: 'Titill',
  Description: 'Lýsing',
  Privacy: 'Friðhelgi',
});
