import type { KeyboardTypeOptions } from 'react-native';
import { showDialog } from './dialog';

export interface TextPrompt {
  readonly title: string;
  readonly message?: string;
  readonly keyboardType?: KeyboardTypeOptions;
  readonly cancelLabel: string;
  readonly applyLabel: string;
}

/** The typed text, or nothing after a cancel. */
export async function showTextPrompt(prompt: TextPrompt): Promise<string | undefined> {
  const { title, message, keyboardType = 'default', cancelLabel, applyLabel } = prompt;
  const { button, text } = await showDialog({
    title,
    message,
    keyboardType,
    buttons: [{ label: cancelLabel, style: 'cancel' }, { label: applyLabel }],
  });
  return button === 0 ? undefined : text;
}
