import type { Translations } from '../catalogue';

export default (): Translations => ({
  'Embed an Instagram post.': 'Mewnblannu cofnod Instagram.',
  'Embed a Facebook post.': 'Mewnblannu cofnod Facebook.',
  'Embed a Loom video.': 'Mewnblannu fideo Loom.',
  video: 'fideo',
  'Add an interactive story.': 'Ychwanegu stori ryngweithiol.',
  'block search term\u0004video': 'fideo',
  'block search term\u0004story': 'stori',
  Story: 'Stori',
  images: 'delweddau',
  'Remove image': "Tynnu'r ddelwedd",
  'Contact Info': 'Manylion Cyswllt',
  'Email Address': 'Cyfeiriad E-bost',
  Email: 'E-bost',
});
