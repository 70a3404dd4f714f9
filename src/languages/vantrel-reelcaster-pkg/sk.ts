import type { Translations } from '../catalogue';

export default (): Translations => ({
  Loading: 'Načítava sa',
  More: 'Viac',
  Title: 'Názov',
  Description: 'Popis',
  Privacy: 'Súkromie',
});
