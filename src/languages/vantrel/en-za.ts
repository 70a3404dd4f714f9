import type { Translations } from '../catalogue';

export default (): Translations => ({
  'Move image backward': 'Move Image Backward',
  images: 'Images',
  'block search term\u0004images': 'images',
  'Display multiple images in an elegantly organized tiled layout.':
    'Display multiple images in an elegantly organised tiled layout.',
});
