import type { Translations } from '../catalogue';

export default (): Translations => ({
  '<strong>Night Ferry</strong>': '<strong>Night Ferry</strong>',
  Medium: 'Medium',
  Layout: 'Layout',
  'Layout Grid': 'Layout Grid',
});
