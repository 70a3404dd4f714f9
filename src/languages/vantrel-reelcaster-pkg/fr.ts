/*
 * Supplies French text for a video embed's settings, from preloading and sharing to privacy, age
 * ratings and progress bar colors. The default export returns a new map on each call, so a caller
 * that changes its copy leaves later calls unaffected. Keys stay in English because they identify
 * the string; only the values are for display.
 */
import type { Translations } from '../catalogue';

export default (): Translations => ({
  'Preload the video metadata when the page is loaded.':
    'Précharge les métadonnées de la vidéo au chargement de la page.',
  'Preload Metadata': 'Précharger les métadonnées',
  'Reelcaster privacy setting\u0004Site Default (Public)': 'Réglage du site (public)',
  'Reelcaster privacy setting\u0004Site Default (Private)': 'Réglage du site (privé)',
  'Gives viewers the option to share the video link and HTML embed code':
    'Permet aux spectateurs de partager le lien de la vidéo et le code HTML d’intégration.',
  'Show video sharing menu': 'Afficher le menu de partage de la vidéo',
  'Play the video inline instead of full-screen on mobile devices.':
    'Lit la vidéo dans la page plutôt qu’en plein écran sur les appareils mobiles.',
  'Display the video playback controls.': 'Affiche les commandes de lecture de la vidéo.',
  'Restarts the video when it reaches the end.': 'Relance la vidéo lorsqu’elle arrive à la fin.',
  'Start playing the video as soon as the page loads.':
    'Lance la lecture de la vidéo dès le chargement de la page.',
  'Playback bar colors adapt to the video as it plays.':
    'Les couleurs de la barre de lecture s’adaptent à la vidéo pendant la lecture.',
  'Show Controls': 'Afficher les commandes',
  'Dynamic color': 'Couleur dynamique',
  Details: 'Détails',
  'Invalid Reelcaster URL': 'URL Reelcaster non valide',
  'Reelcaster privacy setting\u0004Private': 'Privé',
  'Reelcaster privacy setting\u0004Public': 'Public',
  'Allow download': 'Autoriser le téléchargement',
  'Play Inline': 'Lire dans la page',
  Progress: 'Progression',
  Loaded: 'Chargé',
  Main: 'Principale',
  'Video rating for "Restricted", not recommended for children under 17.\u0004R': 'R',
  'Video rating for "Parental Guidance", unsuitable for children under 13.\u0004PG-13': 'PG-13',
  'Video rating for "General Audiences".\u0004G': 'T',
  'The age rating for this video.\u0004Rating': 'Classification',
  Dynamic: 'Dynamique',
  Muted: 'Muet',
  Loop: 'Boucle',
  'Note: Autoplaying videos may cause usability issues for some visitors.':
    'Remarque\u00a0: la lecture automatique des vidéos peut poser des problèmes d’utilisabilité à certains visiteurs.',
  Autoplay: 'Lecture automatique',
  Loading: 'Chargement',
  More: 'Plus',
  Title: 'Titre',
  Description: 'Description',
  Privacy: 'Confidentialité',
});
