import { flushSync } from 'react-dom';

/**
 * Between a phone's text view and the editor lies a bridge that everything crosses later. A browser
 * has none, so the editor hears of each event at once, unless a test plays a slow bridge: see the
 * README of `native-text`.
 */
interface Message {
  readonly deliver: () => void;
  readonly due: number;
  /** Runs when the editor has answered a question: its answer decides where further input goes. */
  readonly onAnswer?: () => void;
}

/** In milliseconds. */
let delay = 0;
const messages: Message[] = [];
let isWaiting = false;
let isPaused = false;

window.addEventListener('folianter-slow-bridge', (event) => {
  delay = (event as CustomEvent<number>).detail;
});

/** Whether the editor is yet to say what becomes of the text, or where the caret goes. */
export const isAnswerDue = (): boolean => messages.some(({ onAnswer }) => onAnswer);

/** In the order of the calls, however the delay changes. */
export function tell(deliver: () => void, onAnswer?: () => void): void {
  if (delay === 0 && messages.length === 0) {
    deliver();
    return;
  }
  messages.push({ deliver, onAnswer, due: performance.now() + delay });
  waitForFirst();
}

export function pauseBridge(): void {
  isPaused = true;
}

export function resumeBridge(): void {
  isPaused = false;
  waitForFirst();
}

function waitForFirst(): void {
  if (isWaiting || isPaused || messages.length === 0) return;
  isWaiting = true;
  const [{ deliver, due, onAnswer }] = messages;
  setTimeout(
    () => {
      isWaiting = !isPaused;
      if (isPaused) return;
      // The editor has drawn its answer after that, with the focus where it belongs.
      flushSync(deliver);
      messages.shift();
      isWaiting = false;
      onAnswer?.();
      waitForFirst();
    },
    Math.max(0, due - performance.now()),
  );
}
