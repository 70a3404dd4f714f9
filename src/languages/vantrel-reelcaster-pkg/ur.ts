import type { Translations } from '../catalogue';

export default (): Translations => ({
  More: 'مزید',
  Title: 'عنوان',
  Description: 'تفصیل',
});
