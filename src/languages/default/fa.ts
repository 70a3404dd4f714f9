/*
 * Builds the fa table, in which the text direction entry is the only one that changes its source
 * text. The dates, sample passages and short terms are returned as they are in the key.
 */
import type { Translations } from '../catalogue';

/**
 * The direction key ends in ltr because that is the source text; the value rtl is what applies
 * here.
 */
export default (): Translations => ({
  'text direction\u0004ltr': 'rtl',
  'December 6, 2018': 'December 6, 2018',
  'February 21, 2019': 'February 21, 2019',
  'May 7, 2019': 'May 7, 2019',
  'Jazz Musician': 'Jazz Musician',
  '— Shiomi Haruhiko (汐舟)': '— Shiomi Haruhiko (汐舟)',
  'Nam risus massa, ullamcorper consectetur eros fermentum, porta aliquet ligula. Sed vel mauris nec enim.':
    'Nam risus massa, ullamcorper consectetur eros fermentum, porta aliquet ligula. Sed vel mauris nec enim.',
  'Etiam et egestas lorem. Vivamus sagittis sit amet dolor quis lobortis. Integer sed fermentum arcu, id vulputate lacus. Etiam fermentum sem eu quam hendrerit.':
    'Etiam et egestas lorem. Vivamus sagittis sit amet dolor quis lobortis. Integer sed fermentum arcu, id vulputate lacus. Etiam fermentum sem eu quam hendrerit.',
  HTML: 'HTML',
  'Z → A': 'Z → A',
  'A → Z': 'A → Z',
  '%1$s (%2$s)': '%1$s (%2$s)',
});
