import type { TextInputProps } from 'react-native';

/** Properties for a `TextInput` that comes with a `Modal` and is written in at once. */
export const useFocusAtOnce = (): TextInputProps => ({ autoFocus: true });
