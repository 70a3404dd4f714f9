/*
 * Adapts the preformatted editor for the page, with `pre` as its element.
 */
import { inElement } from '../../page/text-element';
import { PreformattedEdit } from '../edit/preformatted';

export const PreformattedPageEdit = inElement(PreformattedEdit, () => 'pre');
