/*
 * Supplies the Norwegian Bokmål texts of the layout grid, built on each call.
 */
import type { Translations } from '../catalogue';

/**
 * 'Oppsett' serves as the label for a layout, in the warning about columns and as the end of the
 * block's name, 'Rutenettoppsett'. Another word for it has to go into all of them.
 */
export default (): Translations => ({
  'No gutter': 'Ingen mellomrom',
  'Changing the number of columns will reset your layout and could remove content.':
    'Hvis du endrer antall kolonner, tilbakestilles oppsettet, og innhold kan bli borte.',
  'A column used inside a Layout Grid block.': 'En kolonne som brukes i en Rutenettoppsett-blokk.',
  '<strong>Night Ferry</strong>': '<strong>Nattferje</strong>',
  'Align blocks to a global grid, with support for responsive breakpoints.':
    'Juster blokker etter et felles rutenett som tilpasser seg skjermstørrelsen.',
  Huge: 'Enorm',
  Large: 'Stor',
  Medium: 'Middels',
  Small: 'Liten',
  'No padding': 'Ingen innvendig avstand',
  Layout: 'Oppsett',
  Column: 'Kolonne',
  Mobile: 'Mobil',
  Tablet: 'Nettbrett',
  Desktop: 'Datamaskin',
  'Layout Grid': 'Rutenettoppsett',
});
