import { useCallback, useRef } from 'react';

/** Always the same function, which does what the latest one does: for views that it doesn't change. */
export function useSteady<Act extends ((...given: any[]) => void) | undefined>(act: Act): Act {
  const latest = useRef(act);
  latest.current = act;
  const steady = useCallback((...given: unknown[]) => latest.current?.(...given), []);
  return (act && steady) as Act;
}
