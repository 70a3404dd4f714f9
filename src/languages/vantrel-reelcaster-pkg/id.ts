import type { Translations } from '../catalogue';

export default (): Translations => ({
  'Video rating for "General Audiences".\u0004G': 'G',
});
