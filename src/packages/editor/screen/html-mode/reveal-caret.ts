import type { ScrollView, TextInput } from 'react-native';

/** A phone's text views keep their caret in sight by themselves. */
export function revealCaret(_scrollView: ScrollView | null, _field: TextInput | null): void {}
