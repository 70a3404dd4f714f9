import type { Translations } from '../catalogue';

export default (): Translations => ({
  'Contact Info': 'ข้อมูลติดต่อ',
  'Email Address': 'ที่อยู่อีเมล',
  Email: 'อีเมล',
});
