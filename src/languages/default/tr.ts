/*
 * Builds the tr table, whose values all repeat their source text without the context. It holds
 * links, heading names, block keywords, units, column ratios, sample passages and placeholder
 * patterns. Entries are independent, so their order carries no meaning.
 */
import type { Translations } from '../catalogue';

export default (): Translations => ({
  '100': '100',
  'https://corvana.example/documentation/article/embeds/':
    'https://corvana.example/documentation/article/embeds/',
  'https://corvana.example/documentation/article/page-jumps/':
    'https://corvana.example/documentation/article/page-jumps/',
  'caption\u0004"%1$s"/ %2$s': '"%1$s"/ %2$s',
  Tilde: 'Tilde',
  'Alice.': 'Alice.',
  H6: 'H6',
  H5: 'H5',
  H4: 'H4',
  H3: 'H3',
  H2: 'H2',
  H1: 'H1',
  '66 / 33': '66 / 33',
  '33 / 66': '33 / 66',
  Flex: 'Flex',
  'Name of the file\u0004Brandt_Ferry_Bells': 'Brandt_Ferry_Bells',
  'block keyword\u0004hr': 'hr',
  'block keyword\u0004atom': 'atom',
  'block keyword\u0004video': 'video',
  'block keyword\u0004pdf': 'pdf',
  'block keyword\u0004podcast': 'podcast',
  'Relative to root font size (rem)\u0004rems': 'rems',
  'Relative to parent font size (em)\u0004ems': 'ems',
  'block title\u0004Video': 'Video',
  'block title\u0004RSS': 'RSS',
  'text direction\u0004ltr': 'ltr',
  '%1$s %2$s': '%1$s %2$s',
  '25 / 50 / 25': '25 / 50 / 25',
  '33 / 33 / 33': '33 / 33 / 33',
  '50 / 50': '50 / 50',
  Site: 'Site',
  'Maren Oldway': 'Maren Oldway',
  'Suspendisse commodo neque lacus, a dictum orci interdum et.':
    'Suspendisse commodo neque lacus, a dictum orci interdum et.',
  'Lorem ipsum dolor sit amet, consectetur adipiscing elit. Praesent et eros eu felis.':
    'Lorem ipsum dolor sit amet, consectetur adipiscing elit. Praesent et eros eu felis.',
  podcast: 'podcast',
  '— Shiomi Haruhiko (汐舟)': '— Shiomi Haruhiko (汐舟)',
  'Nam risus massa, ullamcorper consectetur eros fermentum, porta aliquet ligula. Sed vel mauris nec enim.':
    'Nam risus massa, ullamcorper consectetur eros fermentum, porta aliquet ligula. Sed vel mauris nec enim.',
  'Etiam et egestas lorem. Vivamus sagittis sit amet dolor quis lobortis. Integer sed fermentum arcu, id vulputate lacus. Etiam fermentum sem eu quam hendrerit.':
    'Etiam et egestas lorem. Vivamus sagittis sit amet dolor quis lobortis. Integer sed fermentum arcu, id vulputate lacus. Etiam fermentum sem eu quam hendrerit.',
  'font size name\u0004Normal': 'Normal',
  HTML: 'HTML',
  Video: 'Video',
  blog: 'blog',
  '%1$s (%2$s)': '%1$s (%2$s)',
});
