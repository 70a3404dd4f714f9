import type { ScrollView, TextInput, TextInputProps, TextStyle, ViewStyle } from 'react-native';

/** For browsers alone, whose text fields need help to be like a phone's. */
export const browserProps: TextInputProps = {};
export const browserStyles: { readonly text: TextStyle; readonly scrollView: ViewStyle } = {
  text: {},
  scrollView: {},
};
export function revealCaret(_scrollView: ScrollView | null, _field: TextInput | null): void {}
