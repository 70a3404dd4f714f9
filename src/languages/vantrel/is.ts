import type { Translations } from '../catalogue';

export default (): Translations => ({
  'Contact Info': 'Hvernig næst í þig?',
  'Email Address': 'Netfang',
  Email: 'Tölvupóstur',
});
