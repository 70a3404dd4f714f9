import { useEffect, useState } from 'react';
import { isScreenReaderEnabled, onScreenReaderChange } from './screen-reader';

/** Whether a screen reader is on; false until the phone has answered. */
export function useScreenReaderState(): boolean {
  const [isEnabled, setIsEnabled] = useState(false);
  useEffect(() => {
    let isShown = true;
    const subscription = onScreenReaderChange(setIsEnabled);
    isScreenReaderEnabled().then((answer) => {
      if (answer && isShown) setIsEnabled(true);
    });
    return () => {
      isShown = false;
      subscription.remove();
    };
  }, []);
  return isEnabled;
}
