import type { Translations } from '../catalogue';

export default (): Translations => ({
  smartframe: 'smartframe',
  'block search term\u0004social': 'social',
});
