/*
 * Supplies four Welsh texts of the video plug-in, built on call.
 */
import type { Translations } from '../catalogue';

export default (): Translations => ({
  More: 'Rhagor',
  Title: 'Teitl',
  Description: 'Disgrifiad',
  Privacy: 'Preifatrwydd',
});
