/*
 * Supplies Canadian English text for the playback, age rating and general labels of a video embed,
 * from a function that builds the map on call.
 */
import type { Translations } from '../catalogue';

export default (): Translations => ({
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
    'Note: Autoplaying videos may cause usability issues for some visitors.',
  Autoplay: 'Autoplay',
  Loading: 'Loading',
  More: 'More',
  Title: 'Title',
  Description: 'Description',
  Privacy: 'Privacy',
});
