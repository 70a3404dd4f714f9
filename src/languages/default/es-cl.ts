/*
 * Builds the es-cl table, whose values all repeat their source text.
 */
import type { Translations } from '../catalogue';

/**
 * Keys are case-sensitive, so audio and Audio need an entry each.
 */
export default (): Translations => ({
  'font size name\u0004Normal': 'Normal',
  Media: 'Media',
  HTML: 'HTML',
  Auto: 'Auto',
  Plugins: 'Plugins',
  URL: 'URL',
  'Z → A': 'Z → A',
  'A → Z': 'A → Z',
  Video: 'Video',
  Shortcode: 'Shortcode',
  audio: 'audio',
  blog: 'blog',
  '%1$s (%2$s)': '%1$s (%2$s)',
  Audio: 'Audio',
  Widgets: 'Widgets',
  Metadata: 'Metadata',
});
