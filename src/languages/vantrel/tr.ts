import type { Translations } from '../catalogue';

export default (): Translations => ({
  smartframe: 'smartframe',
  video: 'video',
  'block search term\u0004video': 'video',
});
