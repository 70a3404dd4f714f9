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

/** Whether the editor is yet to say what becomes of the text, or where the caret goes. */
export const isAnswerDue = (): boolean =>
  heldInput.length > 0 || messages.some(({ isQuestion }) => isQuestion);

/** In the order of the calls, however the delay changes. */
export function tell(deliver: () => void, isQuestion = false): void {
  if (delay === 0 && messages.length === 0) {
    deliver();
    return;
  }
  messages.push({ deliver, isQuestion, due: performance.now() + delay });
  if (messages.length === 1) waitForFirst();
}

function waitForFirst(): void {
  setTimeout(deliverFirst, Math.max(0, messages[0].due - performance.now()));
}

const isLaterQuestion = ({ isQuestion }: Message, index: number) => isQuestion && index > 0;

function deliverFirst(): void {
  // The editor has drawn its answer after each step, with the focus where it belongs.
  flushSync(messages[0].deliver);
  while (heldInput.length > 0 && !messages.some(isLaterQuestion)) flushSync(heldInput.shift()!);
  messages.shift();
  if (messages.length > 0) waitForFirst();
}

/** Keeps input back while the editor has yet to answer; gives whether it did. */
export function hold(input: () => void): boolean {
  if (!isAnswerDue()) return false;
  heldInput.push(input);
  return true;
}
