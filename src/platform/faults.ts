/**
 * Tells developers what has failed where the rest goes on. It isn't thrown again: a phone ends the
 * whole application for what nobody catches.
 */
export function reportFault(fault: unknown): void {
  if (typeof reportError === 'function') reportError(fault);
  else console.error(fault);
}

/** A listener that throws must not stop the others, nor the change that it hears of. */
export function callListener<Payload extends readonly unknown[]>(
  listener: (...payload: Payload) => void,
  ...payload: Payload
): void {
  try {
    listener(...payload);
  } catch (fault) {
    reportFault(fault);
  }
}
