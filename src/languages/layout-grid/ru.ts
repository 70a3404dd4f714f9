/*
 * Supplies the Russian texts of the layout grid, built on each call.
 */
import type { Translations } from '../catalogue';

/**
 * The double quotes around "Сетка" are part of the text that users see. The block's full name is
 * 'Макет "Сетка"', while the column's description uses the quoted word alone.
 */
export default (): Translations => ({
  'No gutter': 'Без промежутка',
  'Changing the number of columns will reset your layout and could remove content.':
    'Изменение числа колонок сбросит макет и может удалить содержимое.',
  'A column used inside a Layout Grid block.': 'Колонка внутри блока "Сетка".',
  '<strong>Night Ferry</strong>': '<strong>Ночной паром</strong>',
  'Align blocks to a global grid, with support for responsive breakpoints.':
    'Выравнивайте блоки по общей сетке, которая подстраивается под размер экрана.',
  Huge: 'Огромный',
  Large: 'Большой',
  Medium: 'Средний',
  Small: 'Маленький',
  'No padding': 'Без отступа',
  Layout: 'Макет',
  Column: 'Колонка',
  Mobile: 'Телефон',
  Tablet: 'Планшет',
  Desktop: 'Компьютер',
  'Layout Grid': 'Макет "Сетка"',
});
