import type { Translations } from '../catalogue';

export default (): Translations => ({
  images: 'képek',
  'Contact Info': 'Kapcsolati adatok',
  'Email Address': 'E-mail-cím',
  Email: 'Email',
});
