import type { View } from 'react-native';
import type { Stretch } from './follow';

/** Where the caret is in the window, if it is in that view. A phone's text views don't tell. */
export const getCaret = (_view: View): Stretch | undefined => undefined;
