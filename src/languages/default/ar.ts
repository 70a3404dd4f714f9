/*
 * Builds the ar table, where the text direction entry alone differs from its source text.
 */
import type { Translations } from '../catalogue';

export default (): Translations => ({
  '100': '100',
  Vistafold: 'Vistafold',
  'caption\u0004"%1$s"/ %2$s': '"%1$s"/ %2$s',
  '66 / 33': '66 / 33',
  '33 / 66': '33 / 66',
  'block title\u0004RSS': 'RSS',
  'text direction\u0004ltr': 'rtl',
  '%1$s %2$s': '%1$s %2$s',
  '25 / 50 / 25': '25 / 50 / 25',
  '33 / 33 / 33': '33 / 33 / 33',
  '50 / 50': '50 / 50',
  'Maren Oldway': 'Maren Oldway',
  HTML: 'HTML',
  '%1$s (%2$s)': '%1$s (%2$s)',
});
