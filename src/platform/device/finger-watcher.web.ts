import { useEffect } from 'react';
import type { ViewProps } from 'react-native';
import { finger, type Place } from './finger';
import { getKeyboardHeight } from './keyboard-space';
import './finger-watcher.css';

const listeners: Readonly<Record<string, (place: Place) => void>> = {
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
      window.addEventListener(
        name,
        (event) => {
          const { clientX: x, clientY: y } = event as PointerEvent;
          // A phone's keyboard keeps its touches to itself.
          if (y < window.innerHeight - getKeyboardHeight()) listener({ x, y });
        },
        options,
      );
    return () => leaving.abort();
  }, []);
  return {};
}
