import type { KeyboardTypeOptions } from 'react-native';
import { __ } from '@/platform';
import { showActionSheet } from './action-sheet';
import { showDialog } from './dialog';

/** Tells the user something that a press confirms. */
export function showAlert(title: string, message?: string): void {
  showActionSheet({ title, message, options: [__('OK')], cancelButtonIndex: 0 });
}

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
    buttons: [{ label: cancelLabel }, { label: applyLabel }],
    cancelIndex: 0,
  });
  return button === 0 ? undefined : text;
}
