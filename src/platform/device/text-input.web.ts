import type { TextStyle } from 'react-native';

/** The browser's own frame would be drawn around the text. */
export const plainTextInput = { padding: 0, outlineStyle: 'none' } as unknown as TextStyle;
