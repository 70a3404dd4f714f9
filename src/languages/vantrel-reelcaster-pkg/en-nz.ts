import type { Translations } from '../catalogue';

export default (): Translations => ({
  'Note: Autoplaying videos may cause usability issues for some visitors.':
    'Note: autoplaying videos may cause usability issues for some visitors.',
});
