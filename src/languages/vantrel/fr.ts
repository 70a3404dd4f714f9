import type { Translations } from '../catalogue';

export default (): Translations => ({
  smartframe: 'smartframe',
  'block search term\u0004story': 'story',
  Story: 'Story',
  'block search term\u0004social': 'social',
  'block search term\u0004photos': 'photos',
  'block search term\u0004message': 'message',
  'block search term\u0004image': 'image',
  images: 'images',
  'block search term\u0004mobile': 'mobile',
  'block search term\u0004images': 'images',
});
