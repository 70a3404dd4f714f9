import { callListener } from '@/platform';

/** Whether something has changed in this very moment, and is yet to be drawn. */
let isBehind = false;
const waiting: (() => void)[] = [];

/** To be called where something is typed, selected or pressed. */
export function noteChange(): void {
  isBehind = true;
  queueMicrotask(() => {
    isBehind = false;
  });
}

/** One by one: React draws in between. */
function runNext(): void {
  const run = waiting.shift();
  if (!run) return;
  callListener(run);
  queueMicrotask(runNext);
}

/**
 * Runs what counts on all before it being drawn, such as a press. A busy phone hands over together what has
 * happened meanwhile, and React draws only after that: a text would lose what was typed just before.
 */
export function onceDrawn(run: () => void): void {
  if (isBehind) {
    if (waiting.push(run) === 1) queueMicrotask(runNext);
  } else {
    noteChange();
    run();
  }
}
