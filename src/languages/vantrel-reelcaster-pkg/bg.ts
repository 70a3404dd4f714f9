/*
 * Supplies four Bulgarian texts of the video plug-in, built on call.
 */
import type { Translations } from '../catalogue';

export default (): Translations => ({
  More: 'Още',
  Title: 'Заглавие',
  Description: 'Описание',
  Privacy: 'Поверителност',
});
