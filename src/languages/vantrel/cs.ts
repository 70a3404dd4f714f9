import type { Translations } from '../catalogue';

export default (): Translations => ({
  video: 'video',
  'block search term\u0004video': 'video',
});
