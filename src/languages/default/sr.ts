/*
 * Builds the sr table of three texts left as in the source.
 */
import type { Translations } from '../catalogue';

export default (): Translations => ({
  HTML: 'HTML',
  URL: 'URL',
  '%1$s (%2$s)': '%1$s (%2$s)',
});
