/*
 * Builds the ca table of short terms that keep their source spelling.
 */
import type { Translations } from '../catalogue';

export default (): Translations => ({
  'font size name\u0004Normal': 'Normal',
  HTML: 'HTML',
  Auto: 'Auto',
  URL: 'URL',
  blog: 'blog',
  '%1$s (%2$s)': '%1$s (%2$s)',
  Categories: 'Categories',
});
