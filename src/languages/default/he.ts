/*
 * Builds the he table, where only the text direction value departs from the source text. Column
 * ratios, sample passages and the placeholder pattern come back unchanged.
 */
import type { Translations } from '../catalogue';

/**
 * Copying the key's ltr into the direction value would turn this locale left to right. The <br>
 * tags in the verse are part of both key and value.
 */
export default (): Translations => ({
  '100': '100',
  'block title\u0004RSS': 'RSS',
  'text direction\u0004ltr': 'rtl',
  '25 / 50 / 25': '25 / 50 / 25',
  '33 / 33 / 33': '33 / 33 / 33',
  '50 / 50': '50 / 50',
  'The old ferry sleeps<br>Under its blanket of snow<br>Dreaming of summer.':
    'The old ferry sleeps<br>Under its blanket of snow<br>Dreaming of summer.',
  'Nam risus massa, ullamcorper consectetur eros fermentum, porta aliquet ligula. Sed vel mauris nec enim.':
    'Nam risus massa, ullamcorper consectetur eros fermentum, porta aliquet ligula. Sed vel mauris nec enim.',
  'Etiam et egestas lorem. Vivamus sagittis sit amet dolor quis lobortis. Integer sed fermentum arcu, id vulputate lacus. Etiam fermentum sem eu quam hendrerit.':
    'Etiam et egestas lorem. Vivamus sagittis sit amet dolor quis lobortis. Integer sed fermentum arcu, id vulputate lacus. Etiam fermentum sem eu quam hendrerit.',
  HTML: 'HTML',
  '%1$s (%2$s)': '%1$s (%2$s)',
});
