import type { Translations } from '../catalogue';

export default (): Translations => ({
  'Embed a SmartFrame Image.': 'Embed a SmartFrame image.',
  'Lets you add an email address with an automatically generated click-to-email link.':
    'Lets you add an e-mail address with an automatically generated click-to-e-mail link.',
  'block search term\u0004email': 'e-mail',
  'Display multiple images in an elegantly organized tiled layout.':
    'Display multiple images in an elegantly organised tiled layout.',
  'Lets you add an email address, phone number, and physical address with improved markup for better SEO results.':
    'Lets you add an e-mail address, phone number, and physical address with improved markup for better SEO results.',
});
