import type { Translations } from '../catalogue';

export default (): Translations => ({
  Story: 'Príbeh',
  images: 'Obrázky',
  'Contact Info': 'Kontaktné údaje',
  'Email Address': 'E-mailová adresa',
  Email: 'E-mail',
});
