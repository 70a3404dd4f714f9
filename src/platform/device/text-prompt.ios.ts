import { Alert } from 'react-native';
import type { TextPrompt } from './text-prompt';

export const showTextPrompt = (prompt: TextPrompt): Promise<string | undefined> =>
  new Promise((resolve) => {
    const { title, message, keyboardType, cancelLabel, applyLabel } = prompt;
    Alert.prompt(
      title,
      message,
      [
        { text: cancelLabel, style: 'cancel', onPress: () => resolve(undefined) },
        { text: applyLabel, onPress: (text?: string) => resolve(text ?? '') },
      ],
      'plain-text',
      '',
      keyboardType,
    );
  });
