import type { TextStyle } from 'react-native';

/** Look of a text field that stands in a row and shows by itself that it has the focus. */
export const plainTextInput: TextStyle = { padding: 0 };

/** Look of a text field for several lines. */
export const growingTextInput: TextStyle = {};
