import type { TextStyle } from 'react-native';

/** The browser's own frame would be drawn around the text. What is too long ends as on a phone. */
export const plainTextInput = {
  padding: 0,
  outlineStyle: 'none',
  textOverflow: 'ellipsis',
} as unknown as TextStyle;

/** As high as its text, as on a phone. The caret tells where one types. */
export const growingTextInput = {
  fieldSizing: 'content',
  outlineStyle: 'none',
} as unknown as TextStyle;
