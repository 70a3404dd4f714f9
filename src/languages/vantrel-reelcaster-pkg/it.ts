/*
 * Supplies Italian text for a video embed's settings, covering preloading, playback, sharing,
 * privacy, age ratings and progress bar colors. The default export builds and returns the whole
 * map in one expression. Nothing is computed or merged here, so a change to a displayed string is
 * a change to one value, with its English key left as it is.
 */
import type { Translations } from '../catalogue';

/**
 * 'Loop', 'Autoplay' and 'Privacy' are the same as their keys because Italian uses these
 * loanwords, and the usability note says 'autoplay' to match its label. Short labels drop the
 * article that the help text keeps: 'Mostra controlli' beside 'Mostra i controlli di riproduzione
 * del video.' 'Caricato' describes the finished state and 'Caricamento in corso' the running one.
 */
export default (): Translations => ({
  'Preload the video metadata when the page is loaded.':
    'Precarica i metadati del video quando la pagina viene caricata.',
  'Preload Metadata': 'Precarica metadati',
  'Reelcaster privacy setting\u0004Site Default (Public)': 'Predefinito del sito (pubblico)',
  'Reelcaster privacy setting\u0004Site Default (Private)': 'Predefinito del sito (privato)',
  'Gives viewers the option to share the video link and HTML embed code':
    'Offre agli spettatori la possibilità di condividere il link del video e il codice HTML per incorporarlo',
  'Show video sharing menu': 'Mostra menu di condivisione del video',
  'Play the video inline instead of full-screen on mobile devices.':
    'Riproduce il video nella pagina invece che a schermo intero sui dispositivi mobili.',
  'Display the video playback controls.': 'Mostra i controlli di riproduzione del video.',
  'Restarts the video when it reaches the end.': 'Fa ripartire il video quando arriva alla fine.',
  'Start playing the video as soon as the page loads.':
    'Avvia la riproduzione del video appena la pagina è caricata.',
  'Playback bar colors adapt to the video as it plays.':
    'I colori della barra di riproduzione si adattano al video durante la riproduzione.',
  'Show Controls': 'Mostra controlli',
  'Dynamic color': 'Colore dinamico',
  Details: 'Dettagli',
  'Invalid Reelcaster URL': 'URL di Reelcaster non valido',
  'Reelcaster privacy setting\u0004Private': 'Privato',
  'Reelcaster privacy setting\u0004Public': 'Pubblico',
  'Allow download': 'Consenti download',
  'Play Inline': 'Riproduci nella pagina',
  Progress: 'Avanzamento',
  Loaded: 'Caricato',
  Main: 'Principale',
  'Video rating for "Restricted", not recommended for children under 17.\u0004R': 'R',
  'Video rating for "Parental Guidance", unsuitable for children under 13.\u0004PG-13': 'PG-13',
  'Video rating for "General Audiences".\u0004G': 'G',
  'The age rating for this video.\u0004Rating': 'Classificazione',
  Dynamic: 'Dinamico',
  Muted: 'Senza audio',
  Loop: 'Loop',
  'Note: Autoplaying videos may cause usability issues for some visitors.':
    'Nota: i video con autoplay possono causare problemi di usabilità ad alcuni visitatori.',
  Autoplay: 'Autoplay',
  Loading: 'Caricamento in corso',
  More: 'Altro',
  Title: 'Titolo',
  Description: 'Descrizione',
  Privacy: 'Privacy',
});
