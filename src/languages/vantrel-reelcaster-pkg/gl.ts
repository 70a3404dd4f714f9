/*
 * Supplies Galician text for a video embed's settings, covering loading, playback, sharing,
 * privacy, age ratings and progress bar colors. The default export is a function without
 * parameters whose result maps English source strings to Galician. Since the object is written out
 * in full, the order of its entries has no effect on looking up a key.
 */
import type { Translations } from '../catalogue';

/**
 * Action labels are infinitives, such as 'Mostrar os controis', and the matching help text is in
 * the third person, such as 'Mostra os controis de reprodución do vídeo.' The two privacy defaults
 * repeat the words used for the plain settings, in lowercase within parentheses: 'Público' becomes
 * '(público)' and 'Privado' becomes '(privado)'. A change to one term should be carried to the
 * other.
 */
export default (): Translations => ({
  'Preload the video metadata when the page is loaded.':
    'Precarga os metadatos do vídeo ao cargar a páxina.',
  'Preload Metadata': 'Precargar os metadatos',
  'Reelcaster privacy setting\u0004Site Default (Public)': 'Predeterminado do sitio (público)',
  'Reelcaster privacy setting\u0004Site Default (Private)': 'Predeterminado do sitio (privado)',
  'Gives viewers the option to share the video link and HTML embed code':
    'Ofrécelles aos espectadores a opción de compartir a ligazón do vídeo e o código HTML para incrustalo',
  'Show video sharing menu': 'Mostrar o menú para compartir o vídeo',
  'Play the video inline instead of full-screen on mobile devices.':
    'Reproduce o vídeo na páxina en lugar de a pantalla completa nos dispositivos móbiles.',
  'Display the video playback controls.': 'Mostra os controis de reprodución do vídeo.',
  'Restarts the video when it reaches the end.': 'Volve empezar o vídeo cando chega ao final.',
  'Start playing the video as soon as the page loads.':
    'Empeza a reproducir o vídeo en canto se carga a páxina.',
  'Playback bar colors adapt to the video as it plays.':
    'As cores da barra de reprodución adáptanse ao vídeo mentres se reproduce.',
  'Show Controls': 'Mostrar os controis',
  'Dynamic color': 'Cor dinámica',
  Details: 'Detalles',
  'Invalid Reelcaster URL': 'O URL de Reelcaster non é válido.',
  'Reelcaster privacy setting\u0004Private': 'Privado',
  'Reelcaster privacy setting\u0004Public': 'Público',
  'Allow download': 'Permitir a descarga',
  'Play Inline': 'Reproducir na páxina',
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
    'Nota: a reprodución automática de vídeos pode causarlles problemas de usabilidade a algúns visitantes.',
  Autoplay: 'Reprodución automática',
  Loading: 'Cargando',
  More: 'Máis',
  Title: 'Título',
  Description: 'Descrición',
  Privacy: 'Privacidade',
});
