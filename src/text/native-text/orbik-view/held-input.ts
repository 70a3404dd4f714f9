import { flushSync } from 'react-dom';
import { isAnswerDue } from './bridge';
import type { EditedText } from './edited-text';
import type { OrbikViewProps } from './properties';

/** A text that a person edits. */
export interface InputTarget {
  readonly element: HTMLElement;
  readonly text: EditedText;
  readonly getProps: () => OrbikViewProps;
  /** Takes note of a caret that has moved since the browser last said so. */
  readonly syncSelection: () => void;
}

type Act = (target: InputTarget) => void;

/** The text that has the focus. */
let target: InputTarget | undefined;

/**
 * What a person does waits here until the editor has said where it goes, or until the text is there
 * that it is for: after Enter the next paragraph may appear a little later.
 */
const held: Act[] = [];

/** How long a text may take to appear, in milliseconds. */
const patience = 1000;

let stopExpecting = () => {};

/** Gives whether it has to wait. Otherwise it is left to the caller. */
export function hold(act: Act): boolean {
  if (held.length === 0 && !isAnswerDue()) return false;
  held.push(act);
  return true;
}

/** Does what has waited, as far as that can be done by now. */
export function release(): void {
  while (held.length > 0 && target && !isAnswerDue()) {
    const act = held.shift()!;
    flushSync(() => act(target!));
  }
}

/** As soon as it can be, after all that waits already. Browsers edit nothing within an edit. */
export function doInTurn(act: Act): void {
  held.push(act);
  setTimeout(release);
}

/** The text has the focus until the signal comes. */
export function takeInput(focused: InputTarget, signal: AbortSignal): void {
  target = focused;
  signal.addEventListener('abort', () => {
    if (target === focused) target = undefined;
  });
  stopExpecting();
  // Once the editor knows of the focus.
  if (held.length > 0) setTimeout(release);
}

/** While no text has the focus, keys are for the next one. */
export function waitForText(read: (event: KeyboardEvent) => Act | undefined): void {
  if (target) return;
  stopExpecting();
  const expecting = new AbortController();
  const { signal } = expecting;
  const giveUp = () => {
    stopExpecting();
    held.length = 0;
  };
  const onKeyDown = (event: KeyboardEvent) => {
    // The key that has made the editor do this is still on its way up.
    if (event.defaultPrevented || document.activeElement !== document.body) return;
    const act = read(event);
    if (!act) return;
    held.push(act);
    event.preventDefault();
  };
  // Whoever touches something means that from now on. Keys on the screen keep the touch to themselves.
  const onPointerDown = (event: PointerEvent) => event.defaultPrevented || giveUp();
  document.addEventListener('keydown', onKeyDown, { signal });
  document.addEventListener('pointerdown', onPointerDown, { signal });
  const timer = setTimeout(giveUp, patience);
  stopExpecting = () => {
    expecting.abort();
    clearTimeout(timer);
  };
}
