/*
 * Supplies Greek text for five general interface labels, keyed by English.
 */
import type { Translations } from '../catalogue';

export default (): Translations => ({
  Loading: 'Φόρτωση...',
  More: 'Περισσότερα',
  Title: 'Τίτλος',
  Description: 'Περιγραφή',
  Privacy: 'Ιδιωτικότητα',
});
