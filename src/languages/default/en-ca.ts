/*
 * Builds the en-ca table of texts whose wording differs from the source, mainly in spellings such
 * as colour, centre and grey.
 */
import type { Translations } from '../catalogue';

/**
 * Each %s has to survive in the value, since it marks where the name goes: Preference activated –
 * %s. The dash beside it is an en dash, while the key keeps the hyphen.
 */
export default (): Translations => ({
  'Preference activated - %s': 'Preference activated – %s',
  'Preference deactivated - %s': 'Preference deactivated – %s',
  'Create a two-tone color effect without losing your original image.':
    'Create a two-tone colour effect without losing your original image.',
  'Justify items center': 'Justify items centre',
  'Very light gray to cyan bluish gray': 'Very light grey to cyan bluish grey',
  'Align column center': 'Align column centre',
  Color: 'Colour',
  'Three columns; wide center column': 'Three columns; wide centre column',
  'This color combination may be hard for people to read.':
    'This colour combination may be hard for people to read.',
  ebook: 'eBook',
  'Align text center': 'Align text centre',
  'Cyan bluish gray': 'Cyan bluish grey',
  'Align center': 'Align centre',
});
