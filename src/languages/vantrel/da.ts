import type { Translations } from '../catalogue';

export default (): Translations => ({
  'Contact Info': 'Kontaktoplysninger',
  'Email Address': 'E-mailadresse',
  Email: 'E-mail',
});
