/*
 * Supplies four Danish texts of the video plug-in, built on call.
 */
import type { Translations } from '../catalogue';

export default (): Translations => ({
  More: 'Mere',
  Title: 'Titel',
  Description: 'Beskrivelse',
  Privacy: 'Privatliv',
});
