/*
 * Supplies New Zealand English for playback and general labels; only the autoplay note differs
 * from its key, by one lowercase letter.
 */
import type { Translations } from '../catalogue';

export default (): Translations => ({
  Muted: 'Muted',
  Loop: 'Loop',
  'Note: Autoplaying videos may cause usability issues for some visitors.':
    'Note: autoplaying videos may cause usability issues for some visitors.',
  Autoplay: 'Autoplay',
  More: 'More',
  Title: 'Title',
  Description: 'Description',
  Privacy: 'Privacy',
});
