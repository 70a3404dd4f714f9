/*
 * Supplies Norwegian Bokmål text for a video embed's settings, covering preloading, playback,
 * sharing, privacy, age ratings and progress bar colors. The default export returns a map from
 * English source strings to Norwegian. Several short values follow the meaning of a setting more
 * than the English word, so translating them back will not give the key.
 */
import type { Translations } from '../catalogue';

/**
 * 'Main' becomes 'Hovedfarge', main color, which makes sense only while that key labels a color.
 * 'Privacy' becomes 'Synlighet', visibility, to suit the choices 'Offentlig' and 'Privat'. The
 * rating heading is 'Aldersgrense', age limit, and 'Muted' is 'Lyd av', sound off. Anyone reusing
 * one of these keys for another purpose should check that its value still fits.
 */
export default (): Translations => ({
  'Preload the video metadata when the page is loaded.':
    'Forhåndslast videoens metadata når siden lastes.',
  'Preload Metadata': 'Forhåndslast metadata',
  'Reelcaster privacy setting\u0004Site Default (Public)': 'Nettstedets standard (offentlig)',
  'Reelcaster privacy setting\u0004Site Default (Private)': 'Nettstedets standard (privat)',
  'Gives viewers the option to share the video link and HTML embed code':
    'Lar seere dele videolenken og HTML-koden for innbygging',
  'Show video sharing menu': 'Vis meny for deling av videoen',
  'Play the video inline instead of full-screen on mobile devices.':
    'Spill av videoen på siden i stedet for i fullskjerm på mobile enheter.',
  'Display the video playback controls.': 'Vis avspillingskontrollene for videoen.',
  'Restarts the video when it reaches the end.': 'Starter videoen på nytt når den er ferdig.',
  'Start playing the video as soon as the page loads.':
    'Start avspillingen så snart siden er lastet.',
  'Playback bar colors adapt to the video as it plays.':
    'Fargene på avspillingslinjen tilpasser seg videoen mens den spilles av.',
  'Show Controls': 'Vis kontroller',
  'Dynamic color': 'Dynamisk farge',
  Details: 'Detaljer',
  'Invalid Reelcaster URL': 'Ugyldig Reelcaster-URL',
  'Reelcaster privacy setting\u0004Private': 'Privat',
  'Reelcaster privacy setting\u0004Public': 'Offentlig',
  'Allow download': 'Tillat nedlasting',
  'Play Inline': 'Spill av på siden',
  Progress: 'Fremdrift',
  Loaded: 'Lastet',
  Main: 'Hovedfarge',
  'Video rating for "Restricted", not recommended for children under 17.\u0004R': 'R',
  'Video rating for "Parental Guidance", unsuitable for children under 13.\u0004PG-13': 'PG-13',
  'Video rating for "General Audiences".\u0004G': 'G',
  'The age rating for this video.\u0004Rating': 'Aldersgrense',
  Dynamic: 'Dynamisk',
  Muted: 'Lyd av',
  Loop: 'Gjenta',
  'Note: Autoplaying videos may cause usability issues for some visitors.':
    'Merk: Videoer som spilles av automatisk, kan skape problemer for noen besøkende.',
  Autoplay: 'Automatisk avspilling',
  Loading: 'Laster inn',
  More: 'Mer',
  Title: 'Tittel',
  Description: 'Beskrivelse',
  Privacy: 'Synlighet',
});
