import { flushSync } from 'react-dom';

/**
 * Between a phone's text view and the editor lies a bridge that everything crosses later. A browser
 * has none, so the editor hears of each event at once, unless a test plays a slow bridge: see the
 * README of `native-text`.
 */
interface Message {
  readonly deliver: () => void;
  readonly due: number;
  /** The editor's answer decides where further input goes. */
  readonly isQuestion: boolean;
}

/** In milliseconds. */
let delay = 0;
const messages: Message[] = [];
const heldInput: (() => void)[] = [];

window.addEventListener('folianter-slow-bridge', (event) => {
  delay = (event as CustomEvent<number>).detail;
});

const isAnswerDue = () => messages.some(({ isQuestion }) => isQuestion);

/** In the order of the calls, however the delay changes. */
export function tell(deliver: () => void, isQuestion = false): void {
  if (delay === 0 && messages.length === 0) {
    deliver();
    return;
  }
  messages.push({ deliver, isQuestion, due: performance.now() + delay });
  if (messages.length === 1) waitForNext();
}

function waitForNext(): void {
  setTimeout(
    () => {
      // The editor has drawn its answer when this is over, with the focus where it belongs.
      flushSync(messages[0].deliver);
      messages.shift();
      while (heldInput.length > 0 && !isAnswerDue()) heldInput.shift()!();
      if (messages.length > 0) waitForNext();
    },
    Math.max(0, messages[0].due - performance.now()),
  );
}

/** Keeps input back while the editor has yet to answer; gives whether it did. */
export function hold(input: () => void): boolean {
  if (!isAnswerDue() && heldInput.length === 0) return false;
  heldInput.push(input);
  return true;
}
