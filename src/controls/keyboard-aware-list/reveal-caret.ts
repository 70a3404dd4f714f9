import type { ScrollView } from 'react-native';
import type { Insets } from './scroll-area';

/** Where the caret is in the window; a phone's text views don't tell. */
export const getCaret = (): Pick<DOMRect, 'top' | 'bottom'> | undefined => undefined;

/** A phone's text views keep their caret in sight by themselves. */
export function revealCaret(_scrollView: ScrollView, _insets: Insets): void {}
