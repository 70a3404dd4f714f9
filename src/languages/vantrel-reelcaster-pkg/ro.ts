import type { Translations } from '../catalogue';

export default (): Translations => ({
  'Preload the video metadata when the page is loaded.':
    'Preîncarcă metadatele videoului când se încarcă pagina.',
  'Preload Metadata': 'Preîncarcă metadatele',
  'Reelcaster privacy setting\u0004Site Default (Public)': 'Implicit pe site (public)',
  'Reelcaster privacy setting\u0004Site Default (Private)': 'Implicit pe site (privat)',
  'Gives viewers the option to share the video link and HTML embed code':
    'Le oferă spectatorilor opțiunea de a partaja legătura la video și codul HTML de încorporare',
  'Show video sharing menu': 'Afișează meniul de partajare a videoului',
  'Play the video inline instead of full-screen on mobile devices.':
    'Redă videoul în pagină, nu pe tot ecranul, pe dispozitivele mobile.',
  'Display the video playback controls.': 'Afișează comenzile de redare a videoului.',
  'Restarts the video when it reaches the end.': 'Repornește videoul când ajunge la sfârșit.',
  'Start playing the video as soon as the page loads.':
    'Pornește redarea videoului imediat ce se încarcă pagina.',
  'Playback bar colors adapt to the video as it plays.':
    'Culorile barei de redare se adaptează la video în timpul redării.',
  'Show Controls': 'Afișează comenzile',
  'Dynamic color': 'Culoare dinamică',
  Details: 'Detalii',
  'Invalid Reelcaster URL': 'URL Reelcaster nevalid',
  'Reelcaster privacy setting\u0004Private': 'Privat',
  'Reelcaster privacy setting\u0004Public': 'Public',
  'Allow download': 'Permite descărcarea',
  'Play Inline': 'Redă în pagină',
  Progress: 'Progres',
  Loaded: 'Încărcat',
  Main: 'Principală',
  'Video rating for "Restricted", not recommended for children under 17.\u0004R': 'R',
  'Video rating for "Parental Guidance", unsuitable for children under 13.\u0004PG-13': 'PG-13',
  'Video rating for "General Audiences".\u0004G': 'G',
  'The age rating for this video.\u0004Rating': 'Clasificare',
  Dynamic: 'Dinamic',
  Muted: 'Fără sunet',
  Loop: 'Buclă',
  'Note: Autoplaying videos may cause usability issues for some visitors.':
    'Notă: redarea automată a videourilor poate crea probleme de utilizare pentru unii vizitatori.',
  Autoplay: 'Redare automată',
  Loading: 'Se încarcă',
  More: 'Mai mult',
  Title: 'Titlu',
  Description: 'Descriere',
  Privacy: 'Confidențialitate',
});
