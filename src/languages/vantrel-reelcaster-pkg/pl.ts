/*
 * Supplies Polish text for playback and general labels. The autoplay note reuses the wording of
 * the 'Autoplay' label, so keep them matched.
 */
import type { Translations } from '../catalogue';

export default (): Translations => ({
  Muted: 'Wyciszony',
  Loop: 'Zapętlenie',
  'Note: Autoplaying videos may cause usability issues for some visitors.':
    'Uwaga: automatyczne odtwarzanie filmów może być uciążliwe dla niektórych odwiedzających.',
  Autoplay: 'Automatyczne odtwarzanie',
  Loading: 'Wczytywanie',
  More: 'Więcej',
  Title: 'Tytuł',
  Description: 'Opis',
  Privacy: 'Prywatność',
});
