import type { Translations } from '../catalogue';

export default (): Translations => ({
  images: 'slike',
  'Remove image': 'Ukloni sliku',
  'Contact Info': 'Podaci za kontakt',
  'Email Address': 'Adresa e-pošte',
  Email: 'E-pošta',
});
