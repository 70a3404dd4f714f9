import type { Translations } from '../catalogue';

export default (): Translations => ({
  'Contact Info': 'رابطے کی معلومات',
  'Email Address': 'ای میل ایڈریس',
  Email: 'ای میل',
});
