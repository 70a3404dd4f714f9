import type { Translations } from '../catalogue';

export default (): Translations => ({
  'Remove image': 'Премахване на изображението',
  'Contact Info': 'Данни за контакт',
  'Email Address': 'Имейл адрес',
  Email: 'Имейл',
});
