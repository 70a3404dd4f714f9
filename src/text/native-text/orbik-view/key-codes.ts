export const BACKSPACE = 8;
export const ENTER = 13;
export const DELETE = 46;

/** The names of the keys that the text view reports. Trigger characters come with their own code. */
export const KeyCodes: Readonly<Record<number, string>> = {
  [BACKSPACE]: 'Backspace',
  [ENTER]: 'Enter',
  27: 'Escape',
  37: 'ArrowLeft',
  38: 'ArrowUp',
  39: 'ArrowRight',
  40: 'ArrowDown',
  [DELETE]: 'Delete',
};
