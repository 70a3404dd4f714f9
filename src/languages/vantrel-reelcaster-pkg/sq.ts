import type { Translations } from '../catalogue';

export default (): Translations => ({
  'Preload the video metadata when the page is loaded.':
    'Parangarko tejtëdhënat e videos, kur ngarkohet faqja.',
  'Preload Metadata': 'Parangarko tejtëdhëna',
  'Reelcaster privacy setting\u0004Site Default (Public)': 'Parazgjedhje e sajtit (Publike)',
  'Reelcaster privacy setting\u0004Site Default (Private)': 'Parazgjedhje e sajtit (Private)',
  'Gives viewers the option to share the video link and HTML embed code':
    'U jep parësve mundësinë të ndajnë me të tjerë lidhjen e videos dhe kodin HTML të trupëzimit',
  'Show video sharing menu': 'Shfaq menu ndarjeje të videos',
  'Play the video inline instead of full-screen on mobile devices.':
    'Në pajisje celulare, luaje videon brenda faqes, jo sa krejt ekrani.',
  'Display the video playback controls.': 'Shfaq kontrollet e luajtjes së videos.',
  'Restarts the video when it reaches the end.': 'E rifillon videon, kur mbërrin në fund.',
  'Start playing the video as soon as the page loads.':
    'Fillo luajtjen e videos, sapo të ngarkohet faqja.',
  'Playback bar colors adapt to the video as it plays.':
    'Ngjyrat e shtyllës së luajtjes i përshtaten videos, teksa luhet.',
  'Show Controls': 'Shfaq kontrolle',
  'Dynamic color': 'Ngjyrë dinamike',
  Details: 'Hollësi',
  'Invalid Reelcaster URL': 'URL Reelcaster e pavlefshme',
  'Reelcaster privacy setting\u0004Private': 'Private',
  'Reelcaster privacy setting\u0004Public': 'Publike',
  'Allow download': 'Lejo shkarkim',
  'Play Inline': 'Luaje brenda faqes',
  Progress: 'Ecuri',
  Loaded: 'E ngarkuar',
  Main: 'Kryesore',
  'Video rating for "Restricted", not recommended for children under 17.\u0004R': 'R',
  'Video rating for "Parental Guidance", unsuitable for children under 13.\u0004PG-13': 'PG-13',
  'Video rating for "General Audiences".\u0004G': 'G',
  'The age rating for this video.\u0004Rating': 'Klasifikim sipas moshës',
  Dynamic: 'Dinamike',
  Muted: 'Pa zë',
  Loop: 'Përsërite',
  'Note: Autoplaying videos may cause usability issues for some visitors.':
    'Shënim: vetëluajtja e videove mund të jetë e bezdisshme për disa vizitorë.',
  Autoplay: 'Vetëluajtje',
  Loading: 'Po ngarkohet',
  More: 'Më tepër',
  Title: 'Titull',
  Description: 'Përshkrim',
  Privacy: 'Privatësi',
});
