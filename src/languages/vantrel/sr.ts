import type { Translations } from '../catalogue';

export default (): Translations => ({
  Earn: 'Зарада',
  'block search term\u0004message': 'порука',
  'Remove image': 'Уклони слику',
  'Contact Info': 'Подаци за контакт',
  'Email Address': 'Адреса е-поште',
  Email: 'Е-пошта',
});
