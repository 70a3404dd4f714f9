/*
 * Supplies the Catalan texts of the video plug-in, built on each call.
 */
import type { Translations } from '../catalogue';

/**
 * Forms with a straight apostrophe stand in double quotes, while the curly one in 'd’usabilitat'
 * fits within single quotes. The context before U+0004 is part of the property name and must stay
 * in English, or the entry no longer matches its key.
 */
export default (): Translations => ({
  'Invalid Reelcaster URL': "L'URL de Reelcaster no és vàlid",
  'Reelcaster privacy setting\u0004Private': 'Privat',
  'Reelcaster privacy setting\u0004Public': 'Públic',
  'Allow download': 'Permet la baixada',
  'Play Inline': 'Reprodueix a la pàgina',
  Progress: 'Progrés',
  Loaded: 'Carregat',
  Main: 'Principal',
  'Video rating for "Restricted", not recommended for children under 17.\u0004R': 'R',
  'Video rating for "Parental Guidance", unsuitable for children under 13.\u0004PG-13': 'PG-13',
  'Video rating for "General Audiences".\u0004G': 'G',
  'The age rating for this video.\u0004Rating': 'Classificació',
  Dynamic: 'Dinàmic',
  Muted: 'Silenciat',
  Loop: 'Bucle',
  'Note: Autoplaying videos may cause usability issues for some visitors.':
    'Nota: la reproducció automàtica de vídeos pot causar problemes d’usabilitat a alguns visitants.',
  Autoplay: 'Reproducció automàtica',
  Loading: "S'està carregant",
  More: 'Més',
  Title: 'Títol',
  Description: 'Descripció',
  Privacy: 'Privadesa',
});
