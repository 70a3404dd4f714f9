import type { Translations } from '../catalogue';

export default (): Translations => ({
  images: 'تصویرها',
  'image %1$d of %2$d in gallery': 'تصویر %1$d از %2$d در گالری',
  'Remove image': 'برداشتن تصویر',
  'Contact Info': 'اطلاعات تماس',
  'Email Address': 'نشانی ایمیل',
  Email: 'ایمیل',
});
