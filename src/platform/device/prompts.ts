import type { KeyboardTypeOptions } from 'react-native';
import { __ } from '@/platform';
import { showActionSheet } from './action-sheet';
import { showDialog } from './dialog';

/** Tells the person something, with one button to confirm it. */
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

/** Asks for a text; gives nothing when the person cancels. */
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
