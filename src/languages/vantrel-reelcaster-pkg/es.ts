/*
 * Supplies Spanish text for a video embed's settings: preloading, sharing, inline playback,
 * privacy, age ratings and progress bar colors. Calling the default export returns a map from
 * English source strings to Spanish, with a gettext-style context in front of the strings that
 * need one. It reads no input and keeps no state between calls.
 */
import type { Translations } from '../catalogue';

/**
 * Action labels use the infinitive and their help sentences the third person, so 'Preload
 * Metadata' is 'Precargar metadatos' while the longer help text starts with 'Precarga'. Keep that
 * split when adding a pair. 'Play Inline' and its help text both say 'en la página', which ties
 * the label to its explanation. The rating codes are unchanged; only their heading is translated,
 * as 'Clasificación'.
 */
export default (): Translations => ({
  'Preload the video metadata when the page is loaded.':
    'Precarga los metadatos del vídeo al cargar la página.',
  'Preload Metadata': 'Precargar metadatos',
  'Reelcaster privacy setting\u0004Site Default (Public)': 'Por defecto del sitio (público)',
  'Reelcaster privacy setting\u0004Site Default (Private)': 'Por defecto del sitio (privado)',
  'Gives viewers the option to share the video link and HTML embed code':
    'Ofrece a los espectadores la opción de compartir el enlace del vídeo y el código HTML para incrustarlo',
  'Show video sharing menu': 'Mostrar el menú para compartir el vídeo',
  'Play the video inline instead of full-screen on mobile devices.':
    'Reproduce el vídeo en la página en lugar de a pantalla completa en dispositivos móviles.',
  'Display the video playback controls.': 'Muestra los controles de reproducción del vídeo.',
  'Restarts the video when it reaches the end.': 'Vuelve a empezar el vídeo cuando llega al final.',
  'Start playing the video as soon as the page loads.':
    'Empieza a reproducir el vídeo en cuanto se carga la página.',
  'Playback bar colors adapt to the video as it plays.':
    'Los colores de la barra de reproducción se adaptan al vídeo mientras se reproduce.',
  'Show Controls': 'Mostrar controles',
  'Dynamic color': 'Color dinámico',
  Details: 'Detalles',
  'Invalid Reelcaster URL': 'URL de Reelcaster no válida.',
  'Reelcaster privacy setting\u0004Private': 'Privado',
  'Reelcaster privacy setting\u0004Public': 'Público',
  'Allow download': 'Permitir descarga',
  'Play Inline': 'Reproducir en la página',
  Progress: 'Progreso',
  Loaded: 'Cargado',
  Main: 'Principal',
  'Video rating for "Restricted", not recommended for children under 17.\u0004R': 'R',
  'Video rating for "Parental Guidance", unsuitable for children under 13.\u0004PG-13': 'PG-13',
  'Video rating for "General Audiences".\u0004G': 'G',
  'The age rating for this video.\u0004Rating': 'Clasificación',
  Dynamic: 'Dinámico',
  Muted: 'Silenciado',
  Loop: 'Bucle',
  'Note: Autoplaying videos may cause usability issues for some visitors.':
    'Nota: la reproducción automática de vídeos puede causar problemas de usabilidad a algunos visitantes.',
  Autoplay: 'Reproducción automática',
  Loading: 'Cargando',
  More: 'Más',
  Title: 'Título',
  Description: 'Descripción',
  Privacy: 'Privacidad',
});
