import type { ScrollView } from 'react-native';

/** A phone's text views keep their caret in sight by themselves. */
export function revealCaret(_scrollView: ScrollView, _bottomInset: number): void {}
