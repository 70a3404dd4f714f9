/*
 * Builds the es-cr table of terms that stay the same as the source.
 */
import type { Translations } from '../catalogue';

export default (): Translations => ({
  HTML: 'HTML',
  Plugins: 'Plugins',
  URL: 'URL',
  'Z → A': 'Z → A',
  'A → Z': 'A → Z',
  Shortcode: 'Shortcode',
  audio: 'audio',
  blog: 'blog',
  '%1$s (%2$s)': '%1$s (%2$s)',
  Audio: 'Audio',
  Widgets: 'Widgets',
});
