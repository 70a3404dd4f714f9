import type { Translations } from '../catalogue';

export default (): Translations => ({
  'Embed an Instagram post.': 'Osadź post z Instagrama.',
  'Embed a Facebook post.': 'Osadź post z Facebooka.',
  video: 'film',
  'Move image forward': 'Przesuń obrazek do przodu',
  'Move image backward': 'Przesuń obrazek do tyłu',
  Columns: 'Kolumny',
  images: 'obrazki',
  'image %1$d of %2$d in gallery': 'obrazek %1$d z %2$d w galerii',
  'Remove image': 'Usuń obrazek',
  'Contact Info': 'Dane kontaktowe',
  'Email Address': 'Adres e-mail',
  Email: 'E-mail',
});
