/*
 * Builds the ru table, in which each value equals its source text once any context is removed. It
 * mixes heading names, block keywords, column ratios, sample passages and placeholder patterns.
 * Nothing is computed: the function returns a fresh object literal on each call.
 */
import type { Translations } from '../catalogue';

export default (): Translations => ({
  '100': '100',
  Vistafold: 'Vistafold',
  'caption\u0004"%1$s"/ %2$s': '"%1$s"/ %2$s',
  H6: 'H6',
  H5: 'H5',
  H4: 'H4',
  H3: 'H3',
  H2: 'H2',
  H1: 'H1',
  '66 / 33': '66 / 33',
  '33 / 66': '33 / 66',
  'Name of the file\u0004Brandt_Ferry_Bells': 'Brandt_Ferry_Bells',
  'block keyword\u0004hr': 'hr',
  'block keyword\u0004feed': 'feed',
  'block keyword\u0004atom': 'atom',
  'block keyword\u0004img': 'img',
  'block keyword\u0004pdf': 'pdf',
  'block title\u0004RSS': 'RSS',
  'text direction\u0004ltr': 'ltr',
  '%1$s %2$s': '%1$s %2$s',
  '25 / 50 / 25': '25 / 50 / 25',
  '33 / 33 / 33': '33 / 33 / 33',
  '50 / 50': '50 / 50',
  'Maren Oldway': 'Maren Oldway',
  'Suspendisse commodo neque lacus, a dictum orci interdum et.':
    'Suspendisse commodo neque lacus, a dictum orci interdum et.',
  'Lorem ipsum dolor sit amet, consectetur adipiscing elit. Praesent et eros eu felis.':
    'Lorem ipsum dolor sit amet, consectetur adipiscing elit. Praesent et eros eu felis.',
  'One of the hardest things to do in technology is disrupt yourself.':
    'One of the hardest things to do in technology is disrupt yourself.',
  'Nam risus massa, ullamcorper consectetur eros fermentum, porta aliquet ligula. Sed vel mauris nec enim.':
    'Nam risus massa, ullamcorper consectetur eros fermentum, porta aliquet ligula. Sed vel mauris nec enim.',
  'Etiam et egestas lorem. Vivamus sagittis sit amet dolor quis lobortis. Integer sed fermentum arcu, id vulputate lacus. Etiam fermentum sem eu quam hendrerit.':
    'Etiam et egestas lorem. Vivamus sagittis sit amet dolor quis lobortis. Integer sed fermentum arcu, id vulputate lacus. Etiam fermentum sem eu quam hendrerit.',
  ebook: 'ebook',
  HTML: 'HTML',
  URL: 'URL',
  '%1$s (%2$s)': '%1$s (%2$s)',
});
