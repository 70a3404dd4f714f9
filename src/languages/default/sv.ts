/*
 * Builds the sv table, the texts that read the same in this locale as in the source. Every value
 * equals its key, less the context where there is one. The entries range from single words and
 * units to links, long sample passages and placeholder patterns. The default export returns a new
 * object on each call, so changing one result does not affect the next.
 */
import type { Translations } from '../catalogue';

export default (): Translations => ({
  '100': '100',
  'https://corvana.example/documentation/article/embeds/':
    'https://corvana.example/documentation/article/embeds/',
  'https://corvana.example/documentation/article/page-jumps/':
    'https://corvana.example/documentation/article/page-jumps/',
  Vistafold: 'Vistafold',
  Tilde: 'Tilde',
  'Alice.': 'Alice.',
  H6: 'H6',
  H5: 'H5',
  H4: 'H4',
  H3: 'H3',
  H2: 'H2',
  H1: 'H1',
  'font weight\u0004Medium': 'Medium',
  Flex: 'Flex',
  'Name of the file\u0004Brandt_Ferry_Bells': 'Brandt_Ferry_Bells',
  'block keyword\u0004hr': 'hr',
  'block keyword\u0004atom': 'atom',
  'block keyword\u0004text': 'text',
  'block keyword\u0004img': 'img',
  'block keyword\u0004pdf': 'pdf',
  'block keyword\u0004podcast': 'podcast',
  'Picas (pc)': 'Picas (pc)',
  Duotone: 'Duotone',
  'Relative to parent font size (em)\u0004ems': 'ems',
  'block title\u0004Video': 'Video',
  'block title\u0004RSS': 'RSS',
  'text direction\u0004ltr': 'ltr',
  '%1$s %2$s': '%1$s %2$s',
  Design: 'Design',
  Text: 'Text',
  Solid: 'Solid',
  'Maren Oldway': 'Maren Oldway',
  'EXT. LIGHTHOUSE - FIRST LIGHT - 1907 (MODEL)\nFar out, no larger than a thumbnail, one lamp is still burning.\nWe drift toward the window which hangs above the rocks like a held breath;':
    'EXT. LIGHTHOUSE - FIRST LIGHT - 1907 (MODEL)\nFar out, no larger than a thumbnail, one lamp is still burning.\nWe drift toward the window which hangs above the rocks like a held breath;',
  'Suspendisse commodo neque lacus, a dictum orci interdum et.':
    'Suspendisse commodo neque lacus, a dictum orci interdum et.',
  'Lorem ipsum dolor sit amet, consectetur adipiscing elit. Praesent et eros eu felis.':
    'Lorem ipsum dolor sit amet, consectetur adipiscing elit. Praesent et eros eu felis.',
  podcast: 'podcast',
  'What crossed the ford before the sun\n\tOn muddy hoofs, without a sound?\nThe miller looked and saw no one,\nA dragon-fly went once around,\nAnd where the cobwebs came undone\n    The morning kept what it had found.':
    'What crossed the ford before the sun\n\tOn muddy hoofs, without a sound?\nThe miller looked and saw no one,\nA dragon-fly went once around,\nAnd where the cobwebs came undone\n    The morning kept what it had found.',
  Gradient: 'Gradient',
  Version: 'Version',
  '— Shiomi Haruhiko (汐舟)': '— Shiomi Haruhiko (汐舟)',
  'Nam risus massa, ullamcorper consectetur eros fermentum, porta aliquet ligula. Sed vel mauris nec enim.':
    'Nam risus massa, ullamcorper consectetur eros fermentum, porta aliquet ligula. Sed vel mauris nec enim.',
  'Etiam et egestas lorem. Vivamus sagittis sit amet dolor quis lobortis. Integer sed fermentum arcu, id vulputate lacus. Etiam fermentum sem eu quam hendrerit.':
    'Etiam et egestas lorem. Vivamus sagittis sit amet dolor quis lobortis. Integer sed fermentum arcu, id vulputate lacus. Etiam fermentum sem eu quam hendrerit.',
  'font size name\u0004Medium': 'Medium',
  'font size name\u0004Normal': 'Normal',
  Media: 'Media',
  HTML: 'HTML',
  Period: 'Period',
  Auto: 'Auto',
  URL: 'URL',
  Video: 'Video',
  '%1$s (%2$s)': '%1$s (%2$s)',
  Metadata: 'Metadata',
});
