import type { Translations } from '../catalogue';

export default (): Translations => ({
  'Display multiple images in an elegantly organized tiled layout.':
    'Display multiple images in an elegantly organised tiled layout.',
});
