/*
 * Builds the sk table, where each term keeps its source form.
 */
import type { Translations } from '../catalogue';

/**
 * Both audio and Audio are listed, as keys differ by case.
 */
export default (): Translations => ({
  HTML: 'HTML',
  Auto: 'Auto',
  URL: 'URL',
  'Z → A': 'Z → A',
  'A → Z': 'A → Z',
  Video: 'Video',
  Shortcode: 'Shortcode',
  audio: 'audio',
  blog: 'blog',
  '%1$s (%2$s)': '%1$s (%2$s)',
  Audio: 'Audio',
  Metadata: 'Metadata',
});
