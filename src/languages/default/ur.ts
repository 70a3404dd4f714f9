import type { Translations } from '../catalogue';

export default (): Translations => ({
  'text direction\u0004ltr': 'rtl',
});
