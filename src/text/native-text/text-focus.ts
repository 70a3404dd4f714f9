import type { OrbikViewInstance } from './orbik-view/properties';

/** The text view that has the focus; there is at most one. */
let focused: OrbikViewInstance | undefined;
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
  gained(view: OrbikViewInstance): void {
    focused = view;
    report();
  },
  lost(view: OrbikViewInstance): void {
    if (focused === view) focused = undefined;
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

export const blurFocusedText = (): void => focused?.blur();
