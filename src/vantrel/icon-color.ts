import { palette } from './palette';
import { isFerrolSite, isSimpleSite } from './site';

const green = palette.colors['Vantrel Green 40'];

/**
 * What the icons of the plug-in's blocks are drawn in; null leaves them in the editor's own colour.
 * It depends on the site, so ask when an icon is drawn or a type registers.
 */
export const getIconColor = (): string | null => (isFerrolSite() || isSimpleSite() ? null : green);
