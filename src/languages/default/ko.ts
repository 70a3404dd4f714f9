/*
 * Builds the ko table, whose values all repeat the source text, without its context where the key
 * has one. Sample passages, column ratios and placeholder patterns therefore stay as they are.
 */
import type { Translations } from '../catalogue';

export default (): Translations => ({
  '100': '100',
  'block title\u0004RSS': 'RSS',
  'text direction\u0004ltr': 'ltr',
  '%1$s %2$s': '%1$s %2$s',
  '25 / 50 / 25': '25 / 50 / 25',
  '33 / 33 / 33': '33 / 33 / 33',
  '50 / 50': '50 / 50',
  'Suspendisse commodo neque lacus, a dictum orci interdum et.':
    'Suspendisse commodo neque lacus, a dictum orci interdum et.',
  'Lorem ipsum dolor sit amet, consectetur adipiscing elit. Praesent et eros eu felis.':
    'Lorem ipsum dolor sit amet, consectetur adipiscing elit. Praesent et eros eu felis.',
  'Nam risus massa, ullamcorper consectetur eros fermentum, porta aliquet ligula. Sed vel mauris nec enim.':
    'Nam risus massa, ullamcorper consectetur eros fermentum, porta aliquet ligula. Sed vel mauris nec enim.',
  'Etiam et egestas lorem. Vivamus sagittis sit amet dolor quis lobortis. Integer sed fermentum arcu, id vulputate lacus. Etiam fermentum sem eu quam hendrerit.':
    'Etiam et egestas lorem. Vivamus sagittis sit amet dolor quis lobortis. Integer sed fermentum arcu, id vulputate lacus. Etiam fermentum sem eu quam hendrerit.',
  HTML: 'HTML',
  URL: 'URL',
  'Z → A': 'Z → A',
  'A → Z': 'A → Z',
  '%1$s (%2$s)': '%1$s (%2$s)',
});
