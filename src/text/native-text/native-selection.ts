import type { TextSelection } from './orbik-view/properties';

/** The selection in the way in which the text view counts. */
export const toNativeSelection = (
  selection: TextSelection,
  _html: string,
  _length: number,
): TextSelection => selection;
