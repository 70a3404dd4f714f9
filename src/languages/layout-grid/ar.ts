/*
 * Supplies the Arabic texts of the layout grid through a function, so the object is built when a
 * caller asks for it.
 */
import type { Translations } from '../catalogue';

/**
 * The text in strong tags stays in Latin letters. The domain test accepts it as a name because
 * form and source are equal, capitals aside.
 */
export default (): Translations => ({
  'No gutter': 'بلا فراغ بين الأعمدة',
  'Changing the number of columns will reset your layout and could remove content.':
    'سيؤدي تغيير عدد الأعمدة إلى إعادة ضبط التخطيط وقد يزيل بعض المحتوى.',
  'A column used inside a Layout Grid block.': 'عمود يُستخدم داخل كتلة شبكة التخطيط.',
  '<strong>Night Ferry</strong>': '<strong>Night Ferry</strong>',
  'Align blocks to a global grid, with support for responsive breakpoints.':
    'محاذاة الكتل إلى شبكة عامة، مع دعم نقاط التجاوب مع حجم الشاشة.',
  Huge: 'ضخم',
  Large: 'كبير',
  Medium: 'متوسط',
  Small: 'صغير',
  'No padding': 'بلا حشوة',
  Layout: 'التخطيط',
  Column: 'عمود',
  Mobile: 'هاتف',
  Tablet: 'جهاز لوحي',
  Desktop: 'حاسوب مكتبي',
  'Layout Grid': 'شبكة التخطيط',
});
