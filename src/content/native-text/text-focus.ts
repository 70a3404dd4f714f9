import type { CaretPlace, OrbikViewInstance } from './orbik-view/properties';

/** The text view that has the focus; there is at most one. */
let focused: OrbikViewInstance | undefined;
/** What the listeners know. */
let isKnownAsFocused = false;
const focusListeners = new Set<(isFocused: boolean) => void>();
const caretListeners = new Set<() => void>();

function listen<Listener>(listeners: Set<Listener>, listener: Listener) {
  listeners.add(listener);
  return { remove: () => void listeners.delete(listener) };
}

function report(): void {
  const isFocused = isTextFocused();
  if (isFocused === isKnownAsFocused) return;
  isKnownAsFocused = isFocused;
  for (const listener of [...focusListeners]) listener(isFocused);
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
  caretMoved(): void {
    for (const listener of [...caretListeners]) listener();
  },
};

/** Whether a person is editing a rich text. */
export const isTextFocused = (): boolean => focused !== undefined;

/** Tells when a text gets the focus and when none has it any more, not when it moves between two. */
export const onTextFocusChange = (listener: (isFocused: boolean) => void) =>
  listen(focusListeners, listener);

export const blurFocusedText = (): void => focused?.blur();

/** Where the caret stands in the window; nothing without a focused text. */
export const measureCaret = (): Promise<CaretPlace | undefined> =>
  new Promise((resolve) => {
    if (focused) focused.measureCaret(resolve);
    else resolve(undefined);
  });

/** Tells when the caret may stand elsewhere, because it has been moved or the text has grown. */
export const onCaretMove = (listener: () => void) => listen(caretListeners, listener);
