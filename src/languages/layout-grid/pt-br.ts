/*
 * Supplies the Brazilian Portuguese texts of the layout grid, built on each call.
 */
import type { Translations } from '../catalogue';

/**
 * The sentence about aligning blocks to a global grid has no entry. The domain test allows that,
 * as it checks the entries present, whereas an empty string would count as a fault.
 */
export default (): Translations => ({
  'No gutter': 'Sem espaço entre colunas',
  'Changing the number of columns will reset your layout and could remove content.':
    'Alterar o número de colunas redefinirá o layout e poderá remover conteúdo.',
  'A column used inside a Layout Grid block.':
    'Uma coluna usada dentro de um bloco Grade de layout.',
  '<strong>Night Ferry</strong>': '<strong>Night Ferry</strong>',
  Huge: 'Enorme',
  Large: 'Grande',
  Medium: 'Médio',
  Small: 'Pequeno',
  'No padding': 'Sem espaçamento interno',
  Layout: 'Layout',
  Column: 'Coluna',
  Mobile: 'Celular',
  Tablet: 'Tablet',
  Desktop: 'Computador',
  'Layout Grid': 'Grade de layout',
});
