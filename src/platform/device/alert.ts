import { Alert } from 'react-native';

/** Tells the user something that a press confirms. */
export const showAlert = (title: string, message?: string): void => Alert.alert(title, message);
