import type { Translations } from '../catalogue';

export default (): Translations => ({
  'block search term\u0004mosaic': 'mosaic',
  'block search term\u0004social': 'social',
});
