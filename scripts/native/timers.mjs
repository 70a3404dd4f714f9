const waiting = new Set();

/** Runs what has been due for the longest time, whichever timer of Node.js has ended. */
function runNext() {
  const now = performance.now();
  let next;
  for (const timer of waiting) if (timer.due < (next?.due ?? now + 2)) next = timer;
  waiting.delete(next);
  next?.run();
}

/** A phone's timers: unlike those of Node.js, they end in their order also where they have been held up. */
export const timers = {
  setTimeout(act, milliseconds, ...given) {
    const timer = { due: performance.now() + (milliseconds || 0), run: () => act(...given) };
    timer.handle = setTimeout(runNext, milliseconds);
    waiting.add(timer);
    return timer;
  },
  clearTimeout(timer) {
    // One that has ended may have left its place to another.
    if (waiting.delete(timer)) clearTimeout(timer.handle);
  },
};
