/*
 * Supplies the French texts of the layout grid, built on each call.
 */
import type { Translations } from '../catalogue';

/**
 * The size names are feminine ('Grande', 'Petite'), so they don't fit beside a masculine noun. The
 * curly apostrophe in 'l’écran' needs no escape, while a straight one would end the string.
 */
export default (): Translations => ({
  'No gutter': 'Sans gouttière',
  'Changing the number of columns will reset your layout and could remove content.':
    'Changer le nombre de colonnes réinitialisera la mise en page et pourrait supprimer du contenu.',
  'A column used inside a Layout Grid block.':
    'Une colonne utilisée dans un bloc Grille de mise en page.',
  '<strong>Night Ferry</strong>': '<strong>Bac de nuit</strong>',
  'Align blocks to a global grid, with support for responsive breakpoints.':
    'Alignez les blocs sur une grille globale, avec des points de rupture adaptés à l’écran.',
  Huge: 'Énorme',
  Large: 'Grande',
  Medium: 'Moyenne',
  Small: 'Petite',
  'No padding': 'Sans marge intérieure',
  Layout: 'Mise en page',
  Column: 'Colonne',
  Mobile: 'Mobile',
  Tablet: 'Tablette',
  Desktop: 'Ordinateur',
  'Layout Grid': 'Grille de mise en page',
});
