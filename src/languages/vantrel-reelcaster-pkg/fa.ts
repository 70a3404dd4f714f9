/*
 * Supplies Persian text for four general labels, keyed by English text.
 */
import type { Translations } from '../catalogue';

export default (): Translations => ({
  More: 'بیشتر',
  Title: 'عنوان',
  Description: 'توضیحات',
  Privacy: 'حریم خصوصی',
});
