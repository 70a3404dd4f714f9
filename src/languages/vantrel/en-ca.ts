import type { Translations } from '../catalogue';

export default (): Translations => ({});
