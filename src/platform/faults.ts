import { createPostMemory } from './post-memory';

const reported = createPostMemory<unknown>();

/**
 * What tells a fault from others: the innermost calls that led to it. Its text may hold what is being
 * typed.
 */
function signatureOf(fault: unknown): unknown {
  const { stack, message } = (fault ?? {}) as Partial<Error>;
  if (typeof stack !== 'string') return fault;
  return stack
    .replace(message ?? '', '')
    .split('\n', 5)
    .join();
}

/**
 * Tells developers what has failed where the rest goes on, once in each post: much of it would fail
 * again with every letter. It isn't thrown again: a phone ends the whole application for what nobody
 * catches.
 */
export function reportFault(fault: unknown): void {
  const signature = signatureOf(fault);
  if (reported.has(signature)) return;
  reported.set(signature, true);
  if (typeof reportError === 'function') reportError(fault);
  else console.error(fault);
}

/**
 * What code from elsewhere gives, such as a function of a plug-in; nothing when it fails. It takes the
 * arguments, too: a function made anew for each filter of each block would slow saving down.
 */
export function attempt<Arguments extends readonly unknown[], Result>(
  run: (...given: Arguments) => Result,
  ...given: Arguments
): Result | undefined {
  try {
    return run(...given);
  } catch (fault) {
    reportFault(fault);
    return undefined;
  }
}

/** A listener that throws must not stop the others, nor the change that it hears of. */
export const callListener: <Payload extends readonly unknown[]>(
  listener: (...payload: Payload) => void,
  ...payload: Payload
) => void = attempt;
