import { useCallback, useRef } from 'react';

/** Always the same function, which does what the latest one does: for views that it doesn't change. */
export function useSteady<Given extends unknown[], Missing extends undefined = never>(
  act: ((...given: Given) => void) | Missing,
) {
  const latest = useRef(act);
  latest.current = act;
  const steady = useCallback((...given: Given) => latest.current?.(...given), []);
  return act && steady;
}
