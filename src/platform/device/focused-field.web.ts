import { TextInput } from 'react-native';

type Field = ReturnType<typeof TextInput.State.currentlyFocusedInput>;

/** The browser's phone kit knows the field by another name. */
export const getFocusedField = () => TextInput.State.currentlyFocusedField() as unknown as Field;
