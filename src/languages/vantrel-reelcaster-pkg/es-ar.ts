/*
 * Supplies Argentine Spanish for progress bar, age rating and general labels.
 */
import type { Translations } from '../catalogue';

/**
 * The rating heading spells out 'por edades', while the codes R, PG-13 and G stay as they are in
 * the keys.
 */
export default (): Translations => ({
  'Play Inline': 'Reproducir en la página',
  Progress: 'Progreso',
  Loaded: 'Cargado',
  Main: 'Principal',
  'Video rating for "Restricted", not recommended for children under 17.\u0004R': 'R',
  'Video rating for "Parental Guidance", unsuitable for children under 13.\u0004PG-13': 'PG-13',
  'Video rating for "General Audiences".\u0004G': 'G',
  'The age rating for this video.\u0004Rating': 'Calificación por edades',
  Dynamic: 'Dinámico',
  More: 'Más',
  Title: 'Título',
  Description: 'Descripción',
  Privacy: 'Privacidad',
});
