import type { ScrollView, TextInput, TextInputProps, TextStyle, ViewStyle } from 'react-native';

/** What a browser's text fields need to be like a phone's. */
export const browserProps: TextInputProps = {};
export const browserStyles: { readonly text: TextStyle; readonly scrollView: ViewStyle } = {
  text: {},
  scrollView: {},
};
export function revealCaret(_scrollView: ScrollView | null, _field: TextInput | null): void {}
