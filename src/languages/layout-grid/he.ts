/*
 * Supplies the Hebrew texts of the layout grid, built on each call.
 */
import type { Translations } from '../catalogue';

/**
 * The strings are stored in reading order. An editor may draw them from right to left, but the
 * source text still comes before the colon.
 */
export default (): Translations => ({
  'No gutter': 'ללא רווח בין העמודות',
  'Changing the number of columns will reset your layout and could remove content.':
    'שינוי מספר העמודות יאפס את הפריסה ועלול להסיר תוכן.',
  'A column used inside a Layout Grid block.': 'עמודה שבתוך בלוק של רשת פריסה.',
  '<strong>Night Ferry</strong>': '<strong>Night Ferry</strong>',
  'Align blocks to a global grid, with support for responsive breakpoints.':
    'יישור בלוקים לרשת כללית, עם תמיכה בהתאמה לגודל המסך.',
  Huge: 'ענק',
  Large: 'גדול',
  Medium: 'בינוני',
  Small: 'קטן',
  'No padding': 'ללא ריפוד',
  Layout: 'פריסה',
  Column: 'עמודה',
  Mobile: 'נייד',
  Tablet: 'טאבלט',
  Desktop: 'מחשב',
  'Layout Grid': 'רשת פריסה',
});
