/*
 * Supplies the Turkish texts of the layout grid, built on each call.
 */
import type { Translations } from '../catalogue';

/**
 * The sentence about aligning blocks to a global grid is left out, not set to an empty string,
 * which the domain test would report as 'empty'.
 */
export default (): Translations => ({
  'No gutter': 'Sütunlar arası boşluk yok',
  'Changing the number of columns will reset your layout and could remove content.':
    'Sütun sayısını değiştirmek yerleşiminizi sıfırlar ve içeriği silebilir.',
  'A column used inside a Layout Grid block.': 'Yerleşim Izgarası bloğunda kullanılan bir sütun.',
  '<strong>Night Ferry</strong>': '<strong>Gece Feribotu</strong>',
  Huge: 'Dev',
  Large: 'Büyük',
  Medium: 'Orta',
  Small: 'Küçük',
  'No padding': 'İç boşluk yok',
  Layout: 'Yerleşim',
  Column: 'Sütun',
  Mobile: 'Telefon',
  Tablet: 'Tablet',
  Desktop: 'Masaüstü',
  'Layout Grid': 'Yerleşim Izgarası',
});
