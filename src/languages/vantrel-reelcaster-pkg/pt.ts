import type { Translations } from '../catalogue';

export default (): Translations => ({
  Loading: 'A carregar',
  More: 'Mais',
  Title: 'Título',
  Description: 'Descrição',
  Privacy: 'Privacidade',
});
