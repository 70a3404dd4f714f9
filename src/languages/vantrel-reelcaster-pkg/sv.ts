import type { Translations } from '../catalogue';

export default (): Translations => ({
  'Preload the video metadata when the page is loaded.':
    'Förladda videons metadata när sidan laddas.',
  'Preload Metadata': 'Förladda metadata',
  'Reelcaster privacy setting\u0004Site Default (Public)': 'Webbplatsens standard (offentlig)',
  'Reelcaster privacy setting\u0004Site Default (Private)': 'Webbplatsens standard (privat)',
  'Gives viewers the option to share the video link and HTML embed code':
    'Låter tittare dela videolänken och HTML-koden för inbäddning',
  'Show video sharing menu': 'Visa meny för att dela videon',
  'Play the video inline instead of full-screen on mobile devices.':
    'Spela upp videon på sidan i stället för i helskärm på mobila enheter.',
  'Display the video playback controls.': 'Visa uppspelningskontrollerna för videon.',
  'Restarts the video when it reaches the end.': 'Startar om videon när den är slut.',
  'Start playing the video as soon as the page loads.':
    'Börja spela upp videon så snart sidan har laddats.',
  'Playback bar colors adapt to the video as it plays.':
    'Uppspelningsfältets färger anpassas till videon medan den spelas upp.',
  'Show Controls': 'Visa kontroller',
  'Dynamic color': 'Dynamisk färg',
  Details: 'Detaljer',
  'Invalid Reelcaster URL': 'Ogiltig Reelcaster-URL',
  'Reelcaster privacy setting\u0004Private': 'Privat',
  'Reelcaster privacy setting\u0004Public': 'Offentlig',
  'Allow download': 'Tillåt nedladdning',
  'Play Inline': 'Spela upp på sidan',
  Progress: 'Förlopp',
  Loaded: 'Laddat',
  Main: 'Huvudfärg',
  'Video rating for "Restricted", not recommended for children under 17.\u0004R': 'R',
  'Video rating for "Parental Guidance", unsuitable for children under 13.\u0004PG-13': 'PG-13',
  'Video rating for "General Audiences".\u0004G': 'G',
  'The age rating for this video.\u0004Rating': 'Åldersgräns',
  Dynamic: 'Dynamisk',
  Muted: 'Ljud av',
  Loop: 'Loop',
  'Note: Autoplaying videos may cause usability issues for some visitors.':
    'Obs! Videor som spelas upp automatiskt kan ställa till problem för en del besökare.',
  Autoplay: 'Automatisk uppspelning',
  Loading: 'Laddar',
  More: 'Mer',
  Title: 'Titel',
  Description: 'Beskrivning',
  Privacy: 'Synlighet',
});
