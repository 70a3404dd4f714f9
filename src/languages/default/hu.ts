/*
 * Builds the hu table of terms that read the same as their source.
 */
import type { Translations } from '../catalogue';

export default (): Translations => ({
  HTML: 'HTML',
  URL: 'URL',
  'Z → A': 'Z → A',
  'A → Z': 'A → Z',
  Shortcode: 'Shortcode',
  blog: 'blog',
  '%1$s (%2$s)': '%1$s (%2$s)',
  Audio: 'Audio',
});
