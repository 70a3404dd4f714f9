import type { RichTextValue } from '@/content';
import type { TextSelection } from './orbik-view/properties';

/** The selection as the text view counts. In a browser that is as the editor does. */
export const toNativeSelection = (
  selection: TextSelection,
  _value: RichTextValue,
  _html: string,
): TextSelection => selection;

/** The selection that the text view tells of. */
export const fromNativeSelection = (
  selection: TextSelection,
  _value: RichTextValue,
): TextSelection => selection;
