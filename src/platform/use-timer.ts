import { useEffect, useState } from 'react';

/** A timer that ends with its view. Whoever starts it again calls off what it was to do. */
export function useTimer() {
  const [timer] = useState(() => {
    let id: ReturnType<typeof setTimeout> | undefined;
    const stop = () => clearTimeout(id);
    return {
      start(run: () => void, milliseconds = 0) {
        stop();
        id = setTimeout(run, milliseconds);
      },
      stop,
    };
  });
  useEffect(() => timer.stop, [timer]);
  return timer;
}
