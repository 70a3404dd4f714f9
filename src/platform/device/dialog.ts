import type { KeyboardTypeOptions } from 'react-native';
import { createListeners } from './subscription';

export interface DialogButton {
  readonly label: string;
  readonly style?: 'cancel' | 'destructive';
  readonly isDisabled?: boolean;
}

export interface Dialog {
  readonly title?: string;
  readonly message?: string;
  /** The dialog asks for a text, typed with this keyboard. */
  readonly keyboardType?: KeyboardTypeOptions;
  readonly buttons: readonly DialogButton[];
}

export interface DialogAnswer {
  /** Position of the pressed button. */
  readonly button: number;
  readonly text: string;
}

export interface OpenDialog extends Dialog {
  readonly id: number;
  readonly answer: (answer: DialogAnswer) => void;
}

let open: readonly OpenDialog[] = [];
let lastId = 0;
const listeners = createListeners();

function setOpen(dialogs: readonly OpenDialog[]): void {
  open = dialogs;
  listeners.call();
}

/** Shows a dialog of our own where the phone has none; the root view draws it. */
export const showDialog = (dialog: Dialog): Promise<DialogAnswer> =>
  new Promise((resolve) => {
    const shown: OpenDialog = {
      ...dialog,
      id: ++lastId,
      answer(answer) {
        setOpen(open.filter((other) => other !== shown));
        resolve(answer);
      },
    };
    setOpen([...open, shown]);
  });

export const getOpenDialogs = (): readonly OpenDialog[] => open;
export const subscribeDialogs = (listener: () => void) => listeners.add(listener).remove;
