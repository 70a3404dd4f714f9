// The time of a played phone. It passes only while a check waits, and as quickly as all is done that is due: so a check
// sees the same on any computer, however busy that is.
import { setImmediate } from 'node:timers/promises';

let now = 1000;
let busyTime = 0;
const waiting = new Set();

export const performance = { now: () => now };

export function setTimeout(act, milliseconds, ...given) {
  const timer = { due: now + Math.max(1, milliseconds || 0), run: () => act(...given) };
  waiting.add(timer);
  return timer;
}

export const clearTimeout = (timer) => void waiting.delete(timer);

export function setInterval(act, milliseconds) {
  const timer = setTimeout(() => {
    timer.due = now + milliseconds;
    waiting.add(timer);
    act();
  }, milliseconds);
  return timer;
}

/** Lets time pass. Timers that are due at the same moment end in the order in which they began. */
export async function pass(milliseconds) {
  const end = now + milliseconds;
  for (;;) {
    // What has been promised comes before the next timer.
    await setImmediate();
    let next;
    for (const timer of waiting) if (timer.due <= end && !(next?.due <= timer.due)) next = timer;
    if (!next) break;
    waiting.delete(next);
    now = Math.max(now, next.due);
    next.run();
    now += busyTime;
  }
  now = Math.max(now, end);
}

/** Begins anew, on a phone that takes so long for each thing that is due. */
export function restart(milliseconds) {
  waiting.clear();
  busyTime = milliseconds;
}
