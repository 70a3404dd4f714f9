import { useEffect } from 'react';
import type { ViewProps } from 'react-native';
import { finger } from './finger';

const listeners = {
  pointerdown: finger.touch,
  pointerup: finger.leave,
  pointercancel: finger.leave,
};

/**
 * Tells where the finger is. Listens to the window, which also sees touches on dialogs: a browser
 * draws these beside the editor.
 */
export function useFingerWatcher(): ViewProps {
  useEffect(() => {
    const leaving = new AbortController();
    const options = { capture: true, signal: leaving.signal };
    for (const [name, listener] of Object.entries(listeners))
      window.addEventListener(name, listener as (event: Event) => void, options);
    return () => leaving.abort();
  }, []);
  return {};
}
