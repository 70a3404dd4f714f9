import type { TextStyle } from 'react-native';

/** Of a text field that stands in a row and shows by itself that it has the focus. */
export const plainTextInput: TextStyle = { padding: 0 };

/** Of one for several lines. */
export const growingTextInput: TextStyle = {};
