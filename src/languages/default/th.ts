/*
 * Builds the th table, in which every value matches its source text, minus the context in the text
 * direction key. Much of it is sample prose and verse kept in the source language, beside a few
 * short terms and column ratios. The function takes no arguments and reads no outside state, so
 * each call gives an equal but separate object.
 */
import type { Translations } from '../catalogue';

/**
 * Each long passage is written first as a key and then as its value. Rewording the key would
 * detach the entry from its source text, so edits belong in the second copy. Line breaks come in
 * two forms that cannot be swapped: \n characters in the film scene and the ford verse, and <br>
 * markup in the ferry verse. The ford verse also indents with a tab in one line and four spaces in
 * another. The direction value ltr is the setting for this locale, not an untranslated word.
 */
export default (): Translations => ({
  '100': '100',
  Indent: 'Indent',
  Outdent: 'Outdent',
  'text direction\u0004ltr': 'ltr',
  Base: 'Base',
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
  'What crossed the ford before the sun\n\tOn muddy hoofs, without a sound?\nThe miller looked and saw no one,\nA dragon-fly went once around,\nAnd where the cobwebs came undone\n    The morning kept what it had found.':
    'What crossed the ford before the sun\n\tOn muddy hoofs, without a sound?\nThe miller looked and saw no one,\nA dragon-fly went once around,\nAnd where the cobwebs came undone\n    The morning kept what it had found.',
  'The old ferry sleeps<br>Under its blanket of snow<br>Dreaming of summer.':
    'The old ferry sleeps<br>Under its blanket of snow<br>Dreaming of summer.',
  'Nam risus massa, ullamcorper consectetur eros fermentum, porta aliquet ligula. Sed vel mauris nec enim.':
    'Nam risus massa, ullamcorper consectetur eros fermentum, porta aliquet ligula. Sed vel mauris nec enim.',
  'Etiam et egestas lorem. Vivamus sagittis sit amet dolor quis lobortis. Integer sed fermentum arcu, id vulputate lacus. Etiam fermentum sem eu quam hendrerit.':
    'Etiam et egestas lorem. Vivamus sagittis sit amet dolor quis lobortis. Integer sed fermentum arcu, id vulputate lacus. Etiam fermentum sem eu quam hendrerit.',
  'In a village at the edge of the marsh, whose name no two maps spell alike, there lived not long since a lamplighter who owned a lance-rack without a lance, a boat without a sail, two clocks that disagreed, and a greyhound afraid of rabbits.':
    'In a village at the edge of the marsh, whose name no two maps spell alike, there lived not long since a lamplighter who owned a lance-rack without a lance, a boat without a sail, two clocks that disagreed, and a greyhound afraid of rabbits.',
  HTML: 'HTML',
  URL: 'URL',
  Shortcode: 'Shortcode',
  Metadata: 'Metadata',
});
