/*
 * Gives the editor's Urdu catalogue, chiefly the entry that sets the text direction to rtl.
 */
import type { Translations } from '../catalogue';

export default (): Translations => ({
  'text direction\u0004ltr': 'rtl',
  HTML: 'HTML',
  '%1$s (%2$s)': '%1$s (%2$s)',
});
