import type { Translations } from '../catalogue';

export default (): Translations => ({
  'Contact Info': 'Información de contacto',
  'Email Address': 'Dirección de email',
  Email: 'Correo electrónico',
});
