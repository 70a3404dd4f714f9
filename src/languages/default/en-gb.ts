/*
 * Builds the en-gb table, which holds replacements for source texts whose wording changes in this
 * locale. Every value differs from its key: some by spelling (customise, millimetres), some by
 * punctuation or letter case, and some by vocabulary, as when Trashing becomes Binning. Calling
 * the default export creates the object, so callers that each call it do not share a table.
 * Entries do not depend on one another or on their order, and a new one can go anywhere as long as
 * its key is not already present.
 */
import type { Translations } from '../catalogue';

export default (): Translations => ({
  'Align items center': 'Align items centre',
  'Preference activated - %s': 'Preference activated – %s',
  'Preference deactivated - %s': 'Preference deactivated – %s',
  'Create a two-tone color effect without losing your original image.':
    'Create a two-tone colour effect without losing your original image.',
  'You do not have permission to create Pages.': 'You do not have permission to create pages.',
  'Max %s wide': 'Maximum %s wide',
  'If uploading to a gallery all files need to be image formats':
    'If uploading to a gallery, all files need to be image formats',
  'block description\u0004Add white space between blocks and customize its height.':
    'Add white space between blocks and customise its height.',
  'block keyword\u0004horizontal-line': 'horizontal line',
  'block keyword\u0004atom': 'Atom',
  'block description\u0004Set media and words side-by-side for a richer layout.':
    'Set media and words side by side for a richer layout.',
  'Millimeters (mm)': 'Millimetres (mm)',
  'Centimeters (cm)': 'Centimetres (cm)',
  'Customize the width for all elements that are assigned to the center or wide columns.':
    'Customise the width for all elements that are assigned to the centre or wide columns.',
  'block title\u0004Media & Text': 'Media and Text',
  Capitalize: 'Capitalise',
  Lowercase: 'Lower Case',
  Uppercase: 'Upper Case',
  'Use the Tab key and Arrow keys to choose new block location. Use Left and Right Arrow keys to move between nesting levels. Once location is selected press Enter or Space to move the block.':
    'Use the Tab key and Arrow keys to choose new block location. Use Left and Right Arrow keys to move between nesting levels. Once location is selected, press Enter or Space to move the block.',
  '25 / 50 / 25': '25/50/25',
  '33 / 33 / 33': '33/33/33',
  '50 / 50': '50/50',
  'EXT. LIGHTHOUSE - FIRST LIGHT - 1907 (MODEL)\nFar out, no larger than a thumbnail, one lamp is still burning.\nWe drift toward the window which hangs above the rocks like a held breath;':
    'EXT. LIGHTHOUSE - FIRST LIGHT - 1907 (MODEL)\nFar out, no larger than a thumbnail, one lamp is still burning.\nWe drift toward the window, which hangs above the rocks like a held breath;',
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
  '— Shiomi Haruhiko (汐舟)': '– Shiomi Haruhiko (汐舟)',
  'The old ferry sleeps<br>Under its blanket of snow<br>Dreaming of summer.':
    'The old ferry sleeps<br>under its blanket of snow<br>dreaming of summer.',
  'Call to Action': 'Call to action',
  'Mont Blanc appears—still, snowy, and serene.': 'Mont Blanc appears - still, snowy and serene.',
  'In a village at the edge of the marsh, whose name no two maps spell alike, there lived not long since a lamplighter who owned a lance-rack without a lance, a boat without a sail, two clocks that disagreed, and a greyhound afraid of rabbits.':
    'In the village at the edge of the marsh, whose name no two maps spell alike, there lived, not long since, a lamplighter who owned a lance rack without a lance, a boat without a sail, two clocks that disagreed and a greyhound afraid of rabbits.',
  'Clear Media': 'Clear media',
  'Align column center': 'Align column centre',
  Color: 'Colour',
  'Enter a word or two — without spaces — to make a unique web address just for this block, called an “anchor.” Then, you’ll be able to link directly to this section of your page.':
    'Enter a word or two – without spaces – to make a unique web address just for this block, called an “anchor.” Then, you’ll be able to link directly to this section of your page.',
  'Three columns; wide center column': 'Three columns; wide centre column',
  'This color combination may be hard for people to read.':
    'This colour combination may be hard for people to read.',
  ebook: 'eBook',
  'Align text center': 'Align text centre',
  'block description\u0004Give quoted text visual emphasis. "In quoting others, we cite ourselves." — Ilona Halász':
    'Give quoted text visual emphasis. "In quoting others, we cite ourselves” – Ilona Halász',
  'block description\u0004Introduce new sections and organize content to help visitors (and search engines) understand the structure of your content.':
    'Introduce new sections and organise content to help visitors (and search engines) understand the structure of your content.',
  'Cyan bluish gray': 'Cyan bluish grey',
  'Trashing failed': 'Binning failed',
  'Align center': 'Align centre',
});
