import type { Translations } from '../catalogue';

export default (): Translations => ({
  'Embed an Instagram post.': 'Incrusta una publicación de Instagram.',
  'Embed a Facebook post.': 'Incrusta una publicación de Facebook.',
  'Embed a Loom video.': 'Incrusta un video de Loom.',
  video: 'video',
  'Add an interactive story.': 'Agrega una historia interactiva.',
  'block search term\u0004video': 'video',
  'block search term\u0004story': 'historia',
  Story: 'Historia',
  'block search term\u0004mosaic': 'mosaico',
  'block search term\u0004circle': 'círculo',
  'block search term\u0004social': 'social',
  'Contact Info': 'Información de contacto',
  'Email Address': 'Dirección de email',
  Email: 'Correo electrónico',
});
