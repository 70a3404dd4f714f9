/*
 * Supplies the German texts of the video plug-in, built on each call.
 */
import type { Translations } from '../catalogue';

/**
 * The context before U+0004 tells apart texts that are short or ambiguous, and it is never part of
 * the form: the privacy setting 'Public' gives just 'Öffentlich'. 'Privat' is a value of that
 * setting, whereas 'Privatsphäre' translates the plain text 'Privacy', so the two can't be
 * swapped. 'Main' becomes 'Hauptfarbe', the main colour, which is narrower than the English word
 * and doesn't suit other uses of it. The ratings R, PG-13 and G are codes and stay as they are.
 * German needs no special letters in the domain test, so a form left in English, such as
 * 'Details', is not reported.
 */
export default (): Translations => ({
  'Preload the video metadata when the page is loaded.':
    'Die Metadaten des Videos beim Laden der Seite vorab laden.',
  'Preload Metadata': 'Metadaten vorab laden',
  'Reelcaster privacy setting\u0004Site Default (Public)': 'Website-Standard (öffentlich)',
  'Reelcaster privacy setting\u0004Site Default (Private)': 'Website-Standard (privat)',
  'Gives viewers the option to share the video link and HTML embed code':
    'Zuschauer können den Video-Link und den HTML-Einbettungscode teilen',
  'Show video sharing menu': 'Menü zum Teilen des Videos anzeigen',
  'Play the video inline instead of full-screen on mobile devices.':
    'Das Video auf Mobilgeräten auf der Seite statt im Vollbild abspielen.',
  'Display the video playback controls.': 'Die Steuerelemente für die Wiedergabe anzeigen.',
  'Restarts the video when it reaches the end.': 'Startet das Video neu, wenn es zu Ende ist.',
  'Start playing the video as soon as the page loads.':
    'Das Video abspielen, sobald die Seite geladen ist.',
  'Playback bar colors adapt to the video as it plays.':
    'Die Farben der Wiedergabeleiste passen sich während der Wiedergabe an das Video an.',
  'Show Controls': 'Steuerelemente anzeigen',
  'Dynamic color': 'Dynamische Farbe',
  Details: 'Details',
  'Invalid Reelcaster URL': 'Ungültige Reelcaster-URL',
  'Reelcaster privacy setting\u0004Private': 'Privat',
  'Reelcaster privacy setting\u0004Public': 'Öffentlich',
  'Allow download': 'Download erlauben',
  'Play Inline': 'Auf der Seite abspielen',
  Progress: 'Fortschritt',
  Loaded: 'Geladen',
  Main: 'Hauptfarbe',
  'Video rating for "Restricted", not recommended for children under 17.\u0004R': 'R',
  'Video rating for "Parental Guidance", unsuitable for children under 13.\u0004PG-13': 'PG-13',
  'Video rating for "General Audiences".\u0004G': 'G',
  'The age rating for this video.\u0004Rating': 'Altersfreigabe',
  Dynamic: 'Dynamisch',
  Muted: 'Stummgeschaltet',
  Loop: 'Endlosschleife',
  'Note: Autoplaying videos may cause usability issues for some visitors.':
    'Hinweis: Automatisch abgespielte Videos können manchen Besuchern die Bedienung erschweren.',
  Autoplay: 'Automatische Wiedergabe',
  Loading: 'Wird geladen',
  More: 'Mehr',
  Title: 'Titel',
  Description: 'Beschreibung',
  Privacy: 'Privatsphäre',
});
