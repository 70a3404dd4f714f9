import { useEffect, useState } from 'react';
import { speak } from './speak';
import { __ } from './translation';

/** How long people wait without wondering, in milliseconds. Requests are repeated for minutes. */
const patience = 5000;

/** Says that the network may be gone, once an answer has been waited for unusually long. */
export function useOfflineNote(isWaiting: boolean): string | undefined {
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    if (!isWaiting) return;
    const timer = setTimeout(() => {
      setLate(true);
      speak(__('You are probably offline.'));
    }, patience);
    return () => {
      clearTimeout(timer);
      setLate(false);
    };
  }, [isWaiting]);
  return isWaiting && isLate ? __('You are probably offline.') : undefined;
}
