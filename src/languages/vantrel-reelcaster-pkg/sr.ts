import type { Translations } from '../catalogue';

export default (): Translations => ({
  More: 'Више',
  Title: 'Наслов',
  Description: 'Опис',
  Privacy: 'Приватност',
});
