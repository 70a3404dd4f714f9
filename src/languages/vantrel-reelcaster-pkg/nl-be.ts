/*
 * Supplies Belgian Dutch text for a video embed's settings, covering preloading, playback,
 * sharing, privacy, age ratings and progress bar colors. The default export returns a map from
 * English source strings to Dutch. The parentheses around the object literal are required: without
 * them the braces would be read as the body of the arrow function.
 */
import type { Translations } from '../catalogue';

/**
 * The autoplay note is in double quotes because "video's" contains a straight apostrophe, which
 * would end a single-quoted string; the sharing menu label uses the typographic ’ and needs no
 * such change. 'Main' is worded as 'Hoofdkleur', main color, and 'Show Controls' names just the
 * playback buttons, without a verb. 'Details' and 'Privacy' are spelled the same in Dutch.
 */
export default (): Translations => ({
  'Preload the video metadata when the page is loaded.':
    'De metadata van de video vooraf laden wanneer de pagina wordt geladen.',
  'Preload Metadata': 'Metadata vooraf laden',
  'Reelcaster privacy setting\u0004Site Default (Public)': 'Standaard van website (openbaar)',
  'Reelcaster privacy setting\u0004Site Default (Private)': 'Standaard van website (privé)',
  'Gives viewers the option to share the video link and HTML embed code':
    'Kijkers kunnen de videolink en de HTML-insluitcode delen',
  'Show video sharing menu': 'Menu tonen om video’s te delen',
  'Play the video inline instead of full-screen on mobile devices.':
    'Speelt de video op mobiele apparaten af op de pagina in plaats van op het volledige scherm.',
  'Display the video playback controls.': 'De afspeelknoppen van de video tonen.',
  'Restarts the video when it reaches the end.': 'Start de video opnieuw wanneer die is afgelopen.',
  'Start playing the video as soon as the page loads.':
    'Start de video zodra de pagina is geladen.',
  'Playback bar colors adapt to the video as it plays.':
    'De kleuren van de afspeelbalk passen zich tijdens het afspelen aan de video aan.',
  'Show Controls': 'Afspeelknoppen',
  'Dynamic color': 'Dynamische kleur',
  Details: 'Details',
  'Invalid Reelcaster URL': 'Ongeldige Reelcaster-URL',
  'Reelcaster privacy setting\u0004Private': 'Privé',
  'Reelcaster privacy setting\u0004Public': 'Openbaar',
  'Allow download': 'Downloaden toegestaan',
  'Play Inline': 'Op de pagina afspelen',
  Progress: 'Afgespeeld',
  Loaded: 'Geladen',
  Main: 'Hoofdkleur',
  'Video rating for "Restricted", not recommended for children under 17.\u0004R': 'R',
  'Video rating for "Parental Guidance", unsuitable for children under 13.\u0004PG-13': 'PG-13',
  'Video rating for "General Audiences".\u0004G': 'G',
  'The age rating for this video.\u0004Rating': 'Leeftijdscategorie',
  Dynamic: 'Dynamisch',
  Muted: 'Zonder geluid',
  Loop: 'Herhalen',
  'Note: Autoplaying videos may cause usability issues for some visitors.':
    "Let op: video's die automatisch afspelen, kunnen voor sommige bezoekers hinderlijk zijn.",
  Autoplay: 'Automatisch afspelen',
  Loading: 'Laden',
  More: 'Meer',
  Title: 'Titel',
  Description: 'Beschrijving',
  Privacy: 'Privacy',
});
