/*
 * Supplies Costa Rican Spanish for playback and general labels, with the same wording as es.ts for
 * every key here.
 */
import type { Translations } from '../catalogue';

export default (): Translations => ({
  Muted: 'Silenciado',
  Loop: 'Bucle',
  'Note: Autoplaying videos may cause usability issues for some visitors.':
    'Nota: la reproducción automática de vídeos puede causar problemas de usabilidad a algunos visitantes.',
  Autoplay: 'Reproducción automática',
  More: 'Más',
  Title: 'Título',
  Description: 'Descripción',
});
