import { useLayoutEffect, useState } from 'react';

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

/** For the text fields: who has got the focus, or lost it, and where writing is to go on. */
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
  /** What lies over the editor may keep it from the field until then. */
  wanted(field: TextField): void {
    if (borrowers) lender = field;
  },
  /** The field isn't selected any more. */
  unwanted(field: TextField): void {
    if (lender === field) lender = undefined;
  },
};

/** Whether a person is editing a rich text. */
export const isTextFocused = (): boolean => focused !== undefined;

/** Tells when a text gets the focus and when none has it any more, not when it moves between two. */
export function onTextFocusChange(listener: (isFocused: boolean) => void) {
  listeners.add(listener);
  return { remove: () => void listeners.delete(listener) };
}

/** The field that was written in when the first of them opened, or is to be when the last has gone. */
let lender: TextField | undefined;
let borrowers = 0;

function giveBack(): void {
  if (--borrowers === 0 && (!focused || focused === lender)) lender?.focus();
}

/**
 * For what takes the keyboard for a while. Comes before that, and gives what to call when it goes. With
 * the last that goes, the text that is selected by then gets the keyboard: a phone leaves it without
 * otherwise.
 */
export function borrowKeyboard(): () => void {
  if (borrowers++ === 0) lender = focused;
  // What goes is still there, and wouldn't let the focus out.
  return () => void setTimeout(giveBack);
}

/**
 * For what lies over the editor: it may be drawn once this gives true. By then the text has let the
 * keyboard go, and a browser won't fetch the focus back there by itself.
 */
export function useBorrowedKeyboard(): boolean {
  const [isBorrowed, setBorrowed] = useState(false);
  useLayoutEffect(() => {
    const giveBack = borrowKeyboard();
    blurFocusedText();
    setBorrowed(true);
    return giveBack;
  }, []);
  return isBorrowed;
}

export const blurFocusedText = (): void => focused?.blur();
