/*
 * Supplies Australian English text for a video embed's settings, covering playback, sharing,
 * privacy, age ratings and progress bar colors. The default export takes no arguments and returns
 * a plain object that maps each source string to its display text. The type import is erased at
 * compile time, so nothing runs until the function is called.
 */
import type { Translations } from '../catalogue';

export default (): Translations => ({
  'Preload the video metadata when the page is loaded.':
    'Preload the video metadata when the page is loaded.',
  'Preload Metadata': 'Preload Metadata',
  'Reelcaster privacy setting\u0004Site Default (Public)': 'Site Default (Public)',
  'Reelcaster privacy setting\u0004Site Default (Private)': 'Site Default (Private)',
  'Gives viewers the option to share the video link and HTML embed code':
    'Gives viewers the option to share the video link and HTML embed code',
  'Show video sharing menu': 'Show video sharing menu',
  'Play the video inline instead of full-screen on mobile devices.':
    'Play the video inline instead of full-screen on mobile devices.',
  'Display the video playback controls.': 'Display the video playback controls.',
  'Restarts the video when it reaches the end.': 'Restarts the video when it reaches the end.',
  'Start playing the video as soon as the page loads.':
    'Start playing the video as soon as the page loads.',
  'Playback bar colors adapt to the video as it plays.':
    'Playback bar colors adapt to the video as it plays.',
  'Show Controls': 'Show Controls',
  'Dynamic color': 'Dynamic color',
  Details: 'Details',
  'Invalid Reelcaster URL': 'Invalid Reelcaster URL',
  'Reelcaster privacy setting\u0004Private': 'Private',
  'Reelcaster privacy setting\u0004Public': 'Public',
  'Allow download': 'Allow download',
  'Play Inline': 'Play Inline',
  Progress: 'Progress',
  Loaded: 'Loaded',
  Main: 'Main',
  'Video rating for "Restricted", not recommended for children under 17.\u0004R': 'R',
  'Video rating for "Parental Guidance", unsuitable for children under 13.\u0004PG-13': 'PG-13',
  'Video rating for "General Audiences".\u0004G': 'G',
  'The age rating for this video.\u0004Rating': 'Rating',
  Dynamic: 'Dynamic',
  Muted: 'Muted',
  Loop: 'Loop',
  'Note: Autoplaying videos may cause usability issues for some visitors.':
    'Note: autoplaying videos may cause usability issues for some visitors.',
  Autoplay: 'Autoplay',
  Loading: 'Loading',
  More: 'More',
  Title: 'Title',
  Description: 'Description',
  Privacy: 'Privacy',
});
