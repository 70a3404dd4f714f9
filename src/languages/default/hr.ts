/*
 * Builds the hr table, in which every value is identical to its key. It covers column ratios, long
 * sample passages and short technical terms. The entries are still real strings, so looking one up
 * yields the text rather than undefined.
 */
import type { Translations } from '../catalogue';

/**
 * The long passages appear twice, once as key and once as value, and only the second may be
 * reworded. The key must keep its exact characters, including the \n\t after the verse's first
 * line and the four spaces before its last. In '%1$s (%2$s)' the numbers pick the arguments, so
 * Image and 3 give "Image (3)".
 */
export default (): Translations => ({
  '25 / 50 / 25': '25 / 50 / 25',
  '33 / 33 / 33': '33 / 33 / 33',
  '50 / 50': '50 / 50',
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
  '— Shiomi Haruhiko (汐舟)': '— Shiomi Haruhiko (汐舟)',
  'Nam risus massa, ullamcorper consectetur eros fermentum, porta aliquet ligula. Sed vel mauris nec enim.':
    'Nam risus massa, ullamcorper consectetur eros fermentum, porta aliquet ligula. Sed vel mauris nec enim.',
  'Etiam et egestas lorem. Vivamus sagittis sit amet dolor quis lobortis. Integer sed fermentum arcu, id vulputate lacus. Etiam fermentum sem eu quam hendrerit.':
    'Etiam et egestas lorem. Vivamus sagittis sit amet dolor quis lobortis. Integer sed fermentum arcu, id vulputate lacus. Etiam fermentum sem eu quam hendrerit.',
  HTML: 'HTML',
  Backtick: 'Backtick',
  Auto: 'Auto',
  URL: 'URL',
  'Z → A': 'Z → A',
  'A → Z': 'A → Z',
  Video: 'Video',
  audio: 'audio',
  blog: 'blog',
  '%1$s (%2$s)': '%1$s (%2$s)',
  Audio: 'Audio',
});
