import type { Translations } from '../catalogue';

export default (): Translations => ({
  'Embed an Instagram post.': 'Vložte příspěvek z Instagramu.',
  'Embed a Facebook post.': 'Vložte příspěvek z Facebooku.',
  'Embed a Loom video.': 'Vložte video z Loomu.',
  video: 'video',
  'Add an interactive story.': 'Přidejte interaktivní příběh.',
  'block search term\u0004video': 'video',
  'block search term\u0004story': 'Příběh',
  Story: 'Příběh',
  images: 'obrázky',
  'Contact Info': 'Kontaktní údaje',
  'Email Address': 'E-mailová adresa',
  Email: 'E-mail',
});
