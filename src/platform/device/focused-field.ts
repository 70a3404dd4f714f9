import { TextInput } from 'react-native';

/** The field that the keyboard writes into. */
export const getFocusedField = () => TextInput.State.currentlyFocusedInput();
