import type { ScrollView } from 'react-native';
import type { Insets } from './scroll-area';

/** A phone's text views keep their caret in sight by themselves. */
export function revealCaret(_scrollView: ScrollView, _insets: Insets): void {}
