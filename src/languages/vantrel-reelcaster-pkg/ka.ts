/*
 * Supplies Georgian text for three general labels, keyed by English.
 */
import type { Translations } from '../catalogue';

export default (): Translations => ({
  More: 'მეტი',
  Description: 'აღწერა',
  Privacy: 'კონფიდენციალურობა',
});
