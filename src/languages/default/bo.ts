/*
 * Builds the bo table, in which every value repeats its key unchanged.
 */
import type { Translations } from '../catalogue';

export default (): Translations => ({
  '— Shiomi Haruhiko (汐舟)': '— Shiomi Haruhiko (汐舟)',
  ebook: 'ebook',
  HTML: 'HTML',
  Period: 'Period',
  Comma: 'Comma',
  URL: 'URL',
});
