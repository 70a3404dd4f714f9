/*
 * Builds the en-au table, which maps source texts to the wording used for this locale. Each value
 * differs from its key, through spelling such as colour and centre, letter case, punctuation, date
 * order or word choice. The default export is a function, so the table is created when it is
 * called, and each call returns a separate object.
 */
import type { Translations } from '../catalogue';

export default (): Translations => ({
  '%1$s Block. Column %2$d': '%s Block. Column %d',
  'Link label': 'Link Label',
  'EXT. LIGHTHOUSE - FIRST LIGHT - 1907 (MODEL)\nFar out, no larger than a thumbnail, one lamp is still burning.\nWe drift toward the window which hangs above the rocks like a held breath;':
    'EXT. LIGHTHOUSE - FIRST LIGHT - 1907 (MODEL)\nFar out, no larger than a thumbnail, one lamp is still burning.\nWe drift toward the window, which hangs above the rocks like a held breath;',
  'Image size': 'Images Size',
  'Justify items center': 'Justify items centre',
  'What crossed the ford before the sun\n\tOn muddy hoofs, without a sound?\nThe miller looked and saw no one,\nA dragon-fly went once around,\nAnd where the cobwebs came undone\n    The morning kept what it had found.':
    'What crossed the ford before the sun\n\tOn muddy hooves, without a sound?\nThe miller looked and saw no one,\nA dragonfly went once around,\nAnd where the cobwebs came undone\n    The morning kept what it had found.',
  'Site Title': 'Site title',
  'Very light gray to cyan bluish gray': 'Very light grey to cyan bluish grey',
  'December 6, 2018': '6 December 2018',
  'February 21, 2019': '21 February 2019',
  'May 7, 2019': '7 May 2019',
  'Release Date': 'Release date',
  'Jazz Musician': 'Jazz musician',
  'The old ferry sleeps<br>Under its blanket of snow<br>Dreaming of summer.':
    'The old ferry sleeps<br>under its blanket of snow<br>dreaming of summer.',
  'Call to Action': 'Call to action',
  'Mont Blanc appears—still, snowy, and serene.': 'Mont Blanc appears - still, snowy and serene.',
  'In a village at the edge of the marsh, whose name no two maps spell alike, there lived not long since a lamplighter who owned a lance-rack without a lance, a boat without a sail, two clocks that disagreed, and a greyhound afraid of rabbits.':
    'In the village at the edge of the marsh, whose name no two maps spell alike, there lived, not long since, a lamplighter who owned a lance rack without a lance, a boat without a sail, two clocks that disagreed and a greyhound afraid of rabbits.',
  'Clear Media': 'Clear media',
  'Align column center': 'Align column centre',
  Color: 'Colour',
  'Three columns; wide center column': 'Three columns; wide centre column',
  'This color combination may be hard for people to read.':
    'This colour combination may be hard for people to read.',
  ebook: 'eBook',
  'Align text center': 'Align text centre',
  'block description\u0004Introduce new sections and organize content to help visitors (and search engines) understand the structure of your content.':
    'Introduce new sections and organise content to help visitors (and search engines) understand the structure of your content.',
  'Cyan bluish gray': 'Cyan bluish grey',
  'Trashing failed': 'Binning failed',
  'Align center': 'Align centre',
});
