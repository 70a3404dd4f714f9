/** A field of rich text. The phone kit knows nothing of it. */
interface TextField {
  focus(): void;
  blur(): void;
}

/** The field that has the focus; there is at most one. */
let focused: TextField | undefined;
/** What the listeners know. */
let isKnownAsFocused = false;
const listeners = new Set<(isFocused: boolean) => void>();

function report(): void {
  const isFocused = isTextFocused();
  if (isFocused === isKnownAsFocused) return;
  isKnownAsFocused = isFocused;
  for (const listener of [...listeners]) listener(isFocused);
}

/** For the text fields: who has got the focus, or lost it. */
export const noteFocus = {
  gained(field: TextField): void {
    focused = field;
    report();
  },
  lost(field: TextField): void {
    if (focused === field) focused = undefined;
    // It is nowhere for a moment while it moves on to another text.
    setTimeout(report);
  },
};

/** Whether a person is editing a rich text. */
export const isTextFocused = (): boolean => focused !== undefined;

/** Tells when a text gets the focus and when none has it any more, not when it moves between two. */
export function onTextFocusChange(listener: (isFocused: boolean) => void) {
  listeners.add(listener);
  return { remove: () => void listeners.delete(listener) };
}

/** The field that was written in when the first of them opened. */
let lender: TextField | undefined;
let borrowers = 0;

function giveBack(): void {
  if (--borrowers === 0 && (!focused || focused === lender)) lender?.focus();
}

/**
 * For what lies over the editor and takes the keyboard. Comes before that, and gives what to call when
 * it goes. With the last of them the text gets the keyboard back: a phone leaves it without otherwise.
 */
export function borrowKeyboard(): () => void {
  if (borrowers++ === 0) lender = focused;
  // What goes is still there, and wouldn't let the focus out.
  return () => void setTimeout(giveBack);
}

export const blurFocusedText = (): void => focused?.blur();
