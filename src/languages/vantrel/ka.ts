import type { Translations } from '../catalogue';

export default (): Translations => ({
  'Contact Info': 'საკონტაქტო ინფორმაცია',
});
