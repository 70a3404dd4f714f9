import type { Translations } from '../catalogue';

export default (): Translations => ({
  'Layout Grid': 'Layout Grid',
});
