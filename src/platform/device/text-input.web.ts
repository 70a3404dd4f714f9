import type { TextStyle } from 'react-native';

/**
 * Look of a text field that stands in a row. Without it, the browser would draw its own frame
 * around the text. A text that is too long is cut as on a phone.
 */
export const plainTextInput = {
  padding: 0,
  outlineStyle: 'none',
  textOverflow: 'ellipsis',
} as unknown as TextStyle;

/**
 * Look of a text field for several lines: as high as its text, as on a phone. The caret shows where
 * one types.
 */
export const growingTextInput = {
  fieldSizing: 'content',
  outlineStyle: 'none',
} as unknown as TextStyle;
