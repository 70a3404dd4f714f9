import type { Translations } from '../catalogue';

export default (): Translations => ({
  '<strong>Night Ferry</strong>': '<strong>Night Ferry</strong>',
});
