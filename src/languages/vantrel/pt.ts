import type { Translations } from '../catalogue';

export default (): Translations => ({
  'Add an interactive story.': 'Adicione uma história interactiva.',
  'block search term\u0004video': 'vídeo',
  'block search term\u0004story': 'história',
  Story: 'História',
  images: 'imagens',
  'Contact Info': 'Informações de contacto',
  'Email Address': 'Endereço de email',
  Email: 'Email',
});
