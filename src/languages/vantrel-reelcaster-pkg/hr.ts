/*
 * Supplies Croatian text for four general labels, keyed by English.
 */
import type { Translations } from '../catalogue';

export default (): Translations => ({
  More: 'Više',
  Title: 'Naslov',
  Description: 'Opis',
  Privacy: 'Privatnost',
});
