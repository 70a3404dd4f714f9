/*
 * Supplies some Czech texts of the video plug-in; 'Soukromé' is the setting's value, 'Soukromí'
 * the noun.
 */
import type { Translations } from '../catalogue';

export default (): Translations => ({
  'Invalid Reelcaster URL': 'Neplatná adresa URL z Reelcasteru',
  'Reelcaster privacy setting\u0004Private': 'Soukromé',
  'Reelcaster privacy setting\u0004Public': 'Veřejné',
  More: 'Více',
  Title: 'Název',
  Description: 'Popis',
  Privacy: 'Soukromí',
});
