import type { ScrollView, TextInput, TextInputProps, ViewStyle } from 'react-native';

/** For browsers alone, whose text fields need help to be like a phone's. */
export const browserProps: TextInputProps = {};
export const browserScrollView: ViewStyle = {};
export function revealCaret(_scrollView: ScrollView | null, _field: TextInput | null): void {}
